#pragma once

#include "app/player/PlayerMood.h"
#include "base/maths/Vector2.h"
#include "base/maths/Vector3.h"
#include "base/random/Random.h"
#include "engine/flow/Flow.h"

#include <cstdint>
#include <string_view>
#include <vector>

namespace rooftop {

class PointerEvents;
class SceneObject;

// Two thumbs on a phone, and the eyes above it: nothing here can do more than a player does.
class PhoneHands
{
public:
	explicit PhoneHands(int seed) : Chance(seed) {}

	// All that answers a touch now: what isn't shown or lies under something else doesn't.
	const std::vector<PointerEvents*>& Buttons();
	PointerEvents* FindButton(std::string_view name); // by the name of its object

	// Whether it stands ahead of the camera. How high is no matter: he looks up and down as he likes.
	static bool Sees(const Vector3& place);

	// These use the right thumb.
	Flow<> Tap(Vector2 pixels);
	Flow<> Tap(PointerEvents& button, Vector2 beside = {}); // `beside` is the way from its middle, in parts of its size
	Flow<> Hold(PointerEvents& button, float seconds);
	Flow<> Slide(PointerEvents& from, Vector2 pixels); // of a list that goes on beyond the edge
	Flow<> TurnCamera();               // by a swipe as long as a third of the screen is high
	Flow<> LookAt(Vector3 place);      // as far as his thumb gets
	void Press(PointerEvents& button); // until he lifts it
	void Lift();

	// These use the left thumb. The hero runs along this way in the world until the thumb rests.
	void Run(const Vector3& way);
	void Rest();

	Random Chance; // his whims
	PlayerMood Mood;

private:
	bool _isRunning = false;
	std::vector<PointerEvents*> _buttons; // of this frame
	std::int64_t _frame = -1;
};

} // namespace rooftop
