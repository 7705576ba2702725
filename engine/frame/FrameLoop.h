#pragma once

#include "engine/frame/Clock.h"

#include <functional>
#include <memory>

namespace rooftop {

// One frame, in this order, kept for ever: replays and tests stand on it.
enum class FramePhase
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
	Tasks,             // flows that wait for the next update
	Routines,          // flows that wait for the next frame, for seconds or for a condition
	Animation,
	LateUpdates,       // components
	LateTicks,         // services of the container
	Cameras,
	AfterLateUpdate,   // flows that wait for it, the one save of the frame among them
	EndOfFrame,        // flows that wait for it
	Destruction,       // what was removed in this frame: destroy hooks, discarded things, scene objects, containers

	Count,
};

class FrameLoop
{
public:
	// Runs `step` in that phase of every frame, after the steps that were added before it.
	void Add(FramePhase phase, std::function<void()> step);

	// Runs one frame that lasted this long in real seconds.
	void RunFrame(float seconds);

	// Frees the thing at the end of the frame, after everything that may still look at it.
	template<class T>
	void Discard(std::unique_ptr<T> thing)
	{
		if (thing)
			DiscardShared(std::shared_ptr<void>(std::move(thing)));
	}

	Clock& Time() { return _clock; }

private:
	void DiscardShared(std::shared_ptr<void> thing);

	Clock _clock;
};

} // namespace rooftop
