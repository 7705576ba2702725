#pragma once

#include "engine/flow/Flow.h"
#include "engine/flow/Task.h"

namespace rooftop {

// The host of routines that go on when their owner's scene object is disabled or destroyed.
class ICoroutineRunner
{
public:
	virtual ~ICoroutineRunner() = default;

	// The first step runs before this returns.
	virtual Task<> StartCoroutine(Flow<> routine) = 0;

	// Does nothing for a routine that doesn't run.
	virtual void StopCoroutine(const Task<>& routine) = 0;

	virtual bool IsExist() const = 0;
};

} // namespace rooftop
