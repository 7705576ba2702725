/*
 * Collects routines in a list and runs them in that order as a single flow on a component.
 * ThenWait and ThenLerp build their routine and go through Then, which returns the sequence for
 * chaining. Start moves the list into RunAll, which awaits one routine after another.
 */
#include "studio/routines/CoroutineSequence.h"

#include "engine/flow/Flows.h"
#include "engine/scene/Component.h"
#include "studio/routines/CoroutineExtention.h"

namespace rooftop {

namespace {

// Takes the list by value, so that it lives in the coroutine's frame: the sequence is often a
// temporary that is gone before the routines end. An exception from one routine leaves the rest
// unrun.
Flow<> RunAll(std::vector<Flow<>> coroutines)
{
	for (Flow<>& coroutine : coroutines)
		co_await std::move(coroutine);
}

} // namespace

CoroutineSequence::CoroutineSequence(Component& behaviour) : _behaviour(behaviour) {}

CoroutineSequence& CoroutineSequence::Then(Flow<> routine)
{
	_coroutines.push_back(std::move(routine));
	return *this;
}

CoroutineSequence& CoroutineSequence::ThenWait(float time, std::function<void()> act)
{
	return Then(CoroutineExtention::WaitAndStart(time, std::move(act)));
}

CoroutineSequence& CoroutineSequence::ThenLerp(float time, std::function<void(float)> func,
	std::function<void()> endFunc, bool useRealtime)
{
	return Then(CoroutineExtention::StartLerp(time, std::move(func), std::move(endFunc), useRealtime));
}

Task<> CoroutineSequence::Start() { return _behaviour->Flows().Start(RunAll(std::move(_coroutines))); }

} // namespace rooftop
