/*
 * Steps one light through its cycle and switches its lamps and barriers. A light enters the
 * service's list when it is created and leaves it when destroyed; in between, the service starts
 * it and calls SwitchState once its time has come. Schedule picks the duration by the state that
 * is now shown, so it must follow Show.
 */
#include "game/city/roads/TrafficLightController.h"

#include "base/container/Container.h"
#include "engine/frame/FrameLoop.h"
#include "engine/scene/SceneObject.h"
#include "game/city/CarTrafficConfigurations.h"
#include "game/city/roads/TrafficLightService.h"

namespace rooftop {

DESCRIBE(TrafficLightSignalState, State, SignalObjects)
DESCRIBE_DERIVED(TrafficLightController, Component, IsStopOnStart, StopObjects, SignalSet)

void TrafficLightController::WhenCreated() { _lights->Add(*this); }
void TrafficLightController::WhenDestroyed() { _lights->Remove(*this); }

void TrafficLightController::InitializeState(TrafficLightState previousState, TrafficLightState state)
{
	_previousState = previousState;
	Show(state);
	Schedule();
}

void TrafficLightController::ForceSetState(TrafficLightState state)
{
	Show(state);
	// Infinity is never reached, so the service's tick leaves this light as it is.
	_switchTime = Never;
}

void TrafficLightController::SwitchState()
{
	const TrafficLightState previous = _state;
	// Waiting comes between the other two, so only the state before it tells where to go: Stop,
	// Wait, Move, or Move, Wait, Stop.
	if (_state != TrafficLightState::Wait)
		Show(TrafficLightState::Wait);
	else
		Show(_previousState == TrafficLightState::Stop ? TrafficLightState::Move : TrafficLightState::Stop);
	// Stored only now, because the choice above still needs the older state.
	_previousState = previous;
	Schedule();
}

void TrafficLightController::Show(TrafficLightState state)
{
	_state = state;
	for (const TrafficLightSignalState& signal : SignalSet)
		for (const Ref<SceneObject>& lamp : signal.SignalObjects)
			lamp->SetActive(signal.State == state);
	for (const Ref<SceneObject>& stop : StopObjects)
		stop->SetActive(state != TrafficLightState::Move);
}

void TrafficLightController::Schedule()
{
	const CarTrafficConfigurations& durations = _lights->Configurations();
	_switchTime = FrameLoop::Current().Time().UnscaledTime()
		+ (_state == TrafficLightState::Wait ? durations.PrepareSignalDuration : durations.StopSignalDuration);
}

} // namespace rooftop
