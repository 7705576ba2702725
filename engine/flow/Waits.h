#pragma once

#include "engine/flow/Flow.h"
#include "engine/flow/PhaseWait.h"
#include "engine/flow/Task.h"
#include "engine/flow/TimeWait.h"

// What a flow can wait for: `co_await NextFrame();`. The wait says where in the frame the flow goes on.

namespace rooftop {

// Routines: after the components' updates and the services' ticks. Even 0 seconds take a frame.
PhaseWait NextFrame();
TimeWait Seconds(double seconds);
TimeWait RealSeconds(double seconds);
Flow<> Frames(int count);

// Goes on at once if the condition holds; otherwise that is tested once a frame.
template<class Condition>
Flow<> Until(Condition condition);

// Tasks: right before the routines. A token ends any of these waits with a CancelledException, which ends the
// task quietly unless someone catches it. Delays count whole milliseconds, what is left is cut off, and take
// at least a frame.
CancellablePhaseWait NextUpdate(CancellationToken token = {});
CancellableTimeWait Delay(float seconds, CancellationToken token = {});
CancellableTimeWait RealDelay(float seconds, CancellationToken token = {});
Flow<> Updates(int count, CancellationToken token = {});

template<class Condition>
Flow<> UpdatesUntil(Condition condition, CancellationToken token = {});

// Other points of the frame, perhaps still of this one.
CancellablePhaseWait NextPhysicsStep(CancellationToken token = {});
CancellablePhaseWait AfterLateUpdate(CancellationToken token = {});
PhaseWait EndOfFrame();

// The answer of whatever may stop its own caller, who would go on to his next wait otherwise: the blow that kills a boss
// ends the mission, and with it the skill that dealt it. Awaited, it goes on at once, unless that happened.
//
//     UnlessStopped Strike(IUnit& target);
//     co_await Strike(target);
class [[nodiscard]] UnlessStopped
{
public:
	bool await_ready() const noexcept { return false; }

	template<class Promise>
	void await_suspend(std::coroutine_handle<Promise> flow) const noexcept
	{
		flow.promise().Run->GoOnWith(flow);
	}

	void await_resume() const noexcept {}
};

// Which of two tasks ends first, however it ends: 0 or 1. The other one goes on.
Flow<int> FirstOf(Task<> first, Task<> second);


inline PhaseWait NextFrame() { return PhaseWait(FramePhase::Routines); }

template<class Condition>
Flow<> Until(Condition condition)
{
	for (bool holds = condition(); !holds; holds = condition())
		co_await NextFrame();
}

template<class Condition>
Flow<> UpdatesUntil(Condition condition, CancellationToken token)
{
	for (bool holds = condition(); !holds; holds = condition())
		co_await NextUpdate(token);
}

} // namespace rooftop
