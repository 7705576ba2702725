#pragma once

#include "base/Ref.h"
#include "engine/flow/Flow.h"
#include "engine/flow/Task.h"

#include <functional>
#include <memory>

namespace rooftop {

class Component;
class Curve;
class SceneObject;

class CoroutineUtility
{
public:
	static Flow<> WaitAndStartCoroutine(std::function<void()> act, float delay);

	// Starts the wait on the component at once.
	static Task<> WaitAndStart(Component& behaviour, std::function<void()> act, float delay);

	// Moves the body up and down: `offset` times the curve over the start height, as long as the duration
	// lasts. The curve's value at 1 is never applied.
	static Flow<> MoveYAxis(Ref<SceneObject> body, float duration, float offset, Curve curve);
};

} // namespace rooftop
