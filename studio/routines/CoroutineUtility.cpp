/*
 * Calls an action after a delay, and moves an object in height along a curve. WaitAndStart runs
 * its routine on a component, while the other two leave the starting to the caller.
 */
#include "studio/routines/CoroutineUtility.h"

#include "base/maths/Curve.h"
#include "engine/flow/Flows.h"
#include "engine/flow/Waits.h"
#include "engine/scene/SceneObject.h"

namespace rooftop {

Flow<> CoroutineUtility::WaitAndStartCoroutine(std::function<void()> act, float delay)
{
	co_await Seconds(delay);
	// There is no check for an empty act here, unlike in CoroutineExtention, so callers must pass
	// one that can be called.
	act();
}

Task<> CoroutineUtility::WaitAndStart(Component& behaviour, std::function<void()> act, float delay)
{
	return behaviour.Flows().Start(WaitAndStartCoroutine(std::move(act), delay));
}

Flow<> CoroutineUtility::MoveYAxis(Ref<SceneObject> body, float duration, float offset, Curve curve)
{
	// Keeps the divisions by duration below from a zero or negative value; the body then stays
	// where it is.
	if (duration <= 0)
		co_return;
	const Clock& clock = FrameLoop::Current().Time();
	const float startHeight = body->Position().y;
	// The body is tested again after each frame, as it may be destroyed meanwhile. With a duration
	// of 1 and frames of 0.4 seconds, the curve is read at 0, 0.4 and 0.8.
	for (float total = 0; body && total / duration < 1; total += clock.DeltaTime())
	{
		// The position is read anew each frame and only y replaced, so other code can move the
		// body in x and z meanwhile.
		Vector3 position = body->Position();
		position.y = startHeight + curve.Evaluate(total / duration) * offset;
		body->SetPosition(position);
		co_await NextFrame();
	}
}

} // namespace rooftop
