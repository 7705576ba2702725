/*
 * Builds the waits that flows await, pairing each with the phase in which the flow goes on and,
 * for timed ones, with the queue's method for that clock. Waits without a token go on in Routines
 * or EndOfFrame, those with one in Tasks, PhysicsFlows or AfterLateUpdate. FirstOf races two tasks
 * through watcher flows that report to one source.
 */
#include "engine/flow/Waits.h"

#include "engine/flow/CompletionSource.h"
#include "engine/flow/Flows.h"

#include <cmath>

namespace rooftop {

namespace {

// Cuts toward zero: 0.0159 seconds are 15.9 milliseconds and become 0.015.
double WholeMilliseconds(float seconds) { return std::trunc(seconds * 1000) / 1000.0; }

// The parameters come by value, since a coroutine's frame keeps copies of those but not of what a
// reference names.
Flow<> TellEnd(Task<> task, CompletionSource<int> ended, int which)
{
	try
	{
		co_await task;
	}
	catch (...) // whoever asked awaits it for its outcome
	{
	}
	ended.Succeed(which);
}

} // namespace

TimeWait Seconds(double seconds) { return {FramePhase::Routines, &FlowQueue::AddForSeconds, seconds}; }

TimeWait RealSeconds(double seconds) { return {FramePhase::Routines, &FlowQueue::AddForRealSeconds, seconds}; }

Flow<> Frames(int count)
{
	for (int i = 0; i < count; ++i)
		co_await NextFrame();
}

CancellablePhaseWait NextUpdate(CancellationToken token) { return {FramePhase::Tasks, std::move(token)}; }

// A cancelled token ends the loop through the exception of the pending wait. With a count of 0 or
// less nothing is awaited, and the token isn't looked at.
Flow<> Updates(int count, CancellationToken token)
{
	for (int i = 0; i < count; ++i)
		co_await NextUpdate(token);
}

CancellableTimeWait Delay(float seconds, CancellationToken token)
{
	return {FramePhase::Tasks, &FlowQueue::AddForSeconds, WholeMilliseconds(seconds), std::move(token)};
}

CancellableTimeWait RealDelay(float seconds, CancellationToken token)
{
	return {FramePhase::Tasks, &FlowQueue::AddForRealSeconds, WholeMilliseconds(seconds), std::move(token)};
}

CancellablePhaseWait NextPhysicsStep(CancellationToken token)
{
	return {FramePhase::PhysicsFlows, std::move(token)};
}

CancellablePhaseWait AfterLateUpdate(CancellationToken token)
{
	return {FramePhase::AfterLateUpdate, std::move(token)};
}

PhaseWait EndOfFrame() { return PhaseWait(FramePhase::EndOfFrame); }

Flow<int> FirstOf(Task<> first, Task<> second)
{
	CompletionSource<int> ended;
	Flows watchers;
	watchers.Start(TellEnd(first, ended, 0));
	watchers.Start(TellEnd(second, ended, 1));
	int which = co_await ended.Task();
	co_return which;
}

} // namespace rooftop
