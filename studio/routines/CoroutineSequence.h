#pragma once

#include "base/Ref.h"
#include "engine/flow/Flow.h"
#include "engine/flow/Task.h"

#include <functional>
#include <vector>

namespace rooftop {

class Component;

// Routines that run one after another on a component:
//
//     CoroutineExtention::SequenceCoroutine(*this).ThenWait(1, open).ThenLerp(0.5f, fade).Start();
class CoroutineSequence
{
public:
	explicit CoroutineSequence(Component& behaviour);

	CoroutineSequence& Then(Flow<> routine);
	CoroutineSequence& ThenWait(float time, std::function<void()> act = {});
	CoroutineSequence& ThenLerp(float time, std::function<void(float)> func,
		std::function<void()> endFunc = {}, bool useRealtime = false);

	// To be called only once.
	Task<> Start();

private:
	Ref<Component> _behaviour;
	std::vector<Flow<>> _coroutines;
};

} // namespace rooftop
