/*
 * Declares a recorder that keeps one list of timed input at a time, filled by a button
 * subscription and a flow that looks at each frame.
 */
#pragma once

#include "app/testing/snapshots/RawInputAction.h"
#include "base/events/Subscription.h"
#include "engine/flow/Flows.h"

#include <deque>
#include <string_view>

namespace rooftop {

class IInputManager;
class IRotationInput;
enum class ButtonState;

// Writes down all by which the player steers the hero.
class InputRecorder
{
public:
	InputRecorder(IInputManager& input, const IRotationInput& rotation) : _input(input), _rotation(rotation) {}

	const std::deque<RawInputAction>& RecordedActions() const { return _recordedActions; } // of the last recording

	// Throws away the last recording and counts time from here.
	void Start();
	void Stop();

private:
	Flow<> Watch();
	void Hear(std::string_view action, ButtonState state);
	void Record(InputActionType type, RawInputAction::Payload data);

	IInputManager& _input;
	const IRotationInput& _rotation;
	std::deque<RawInputAction> _recordedActions;
	// Game time at Start, kept as a double and subtracted before a delay is shortened to a float.
	double _startTime = 0;
	Subscription _buttons;
	Flows _flows;
};

} // namespace rooftop
