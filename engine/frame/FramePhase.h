#pragma once

#include <cstdint>

namespace rooftop {

// One frame, in this order, kept for ever: replays and tests stand on it.
enum class FramePhase : std::uint8_t
{
	// Once for every physics step that the frame's time holds; often none, sometimes several.
	PhysicsComponents,
	PhysicsTicks,      // services of the container
	PhysicsFlows,      // flows that wait for the next physics step
	Simulation,
	Contacts,          // contact and trigger events

	Input,
	Updates,           // components
	Ticks,             // services of the container
	Tweens,            // before the flows, so that one that waits as long as a tween finds it finished
	Tasks,             // flows that wait for the next update
	Routines,          // flows that wait for the next frame, for seconds or for a condition
	Animation,
	LateUpdates,       // components
	LateTicks,         // services of the container
	Cameras,
	AfterLateUpdate,   // flows that wait for it, the one save of the frame among them
	EndOfFrame,        // flows that wait for it
	Destruction,       // of what was removed: destroy hooks, discarded things, scene objects, containers

	Count,
};

} // namespace rooftop
