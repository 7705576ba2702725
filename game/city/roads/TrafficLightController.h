#pragma once

#include "engine/scene/Component.h"
#include "game/city/ITrafficLightService.h"

#include <limits>

namespace rooftop {

class SceneObject;
class TrafficLightService;

struct TrafficLightSignalState
{
	TrafficLightState State = TrafficLightState::Stop;
	List<Ref<SceneObject>> SignalObjects; // lamps that shine then

	DESCRIBED(TrafficLightSignalState)
};

// A traffic light. It stops, waits, lets go, waits and stops again.
class TrafficLightController : public Component
{
public:
	bool IsStopOnStart = false;          // it counts as stopped before all begin together, so it is the first to let go
	List<Ref<SceneObject>> StopObjects;  // block the way while nobody may go; roads with a light of their own need none
	List<TrafficLightSignalState> SignalSet;

	void Construct(TrafficLightService& lights) { _lights = &lights; }
	void WhenCreated() override;
	void WhenDestroyed() override;

	TrafficLightState State() const { return _state; }
	double SwitchTime() const { return _switchTime; } // in unscaled time

	void InitializeState(TrafficLightState previousState, TrafficLightState state);
	void ForceSetState(TrafficLightState state); // until it is initialised again
	void SwitchState();

	DESCRIBED(TrafficLightController)

private:
	static constexpr double Never = std::numeric_limits<double>::infinity();

	void Show(TrafficLightState state);
	void Schedule();

	TrafficLightState _state = TrafficLightState::Move; // until the lights of the scene begin
	TrafficLightState _previousState = TrafficLightState::Stop;
	double _switchTime = Never;
	TrafficLightService* _lights = nullptr;
};

} // namespace rooftop
