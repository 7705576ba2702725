/*
 * Switches each light that is due and remembers when the next one will be, so that earlier ticks
 * end after one comparison.
 */
#include "game/city/roads/TrafficLightService.h"

#include "engine/frame/FrameLoop.h"
#include "game/city/roads/TrafficLightController.h"

namespace rooftop {

void TrafficLightService::SynchronizeLights()
{
	for (TrafficLightController* light : _trafficLights)
		light->InitializeState(
			light->IsStopOnStart ? TrafficLightState::Stop : TrafficLightState::Move, TrafficLightState::Wait);
	// The old time may be infinite, and then the new times of the lights would go unnoticed.
	_nextSwitch = 0;
}

void TrafficLightService::SetAllSignals(TrafficLightState state)
{
	for (TrafficLightController* light : _trafficLights)
		light->ForceSetState(state);
}

void TrafficLightService::Tick()
{
	const double now = FrameLoop::Current().Time().UnscaledTime();
	if (now < _nextSwitch)
		return;
	_nextSwitch = std::numeric_limits<double>::infinity();
	for (TrafficLightController* light : _trafficLights)
	{
		if (now >= light->SwitchTime())
			light->SwitchState();
		// Read after the switch, so that the light's new time counts and not the one that has just
		// passed.
		_nextSwitch = std::min(_nextSwitch, light->SwitchTime());
	}
}

} // namespace rooftop
