/*
 * Waits frame by frame until a subscribed animation event arrives or the frame clock reaches the
 * end time.
 */
#include "game/units/WaitForAnimatorEvent.h"

#include "engine/flow/Waits.h"
#include "engine/frame/FrameLoop.h"
#include "game/units/IUnitAnimator.h"

namespace rooftop {

Flow<> WaitForAnimatorEvent(IUnitAnimator& animator, AnimatorEventName event, float seconds)
{
	const Clock& clock = FrameLoop::Current().Time();
	const double end = clock.Time() + seconds;
	bool isTold = false;
	const Subscription events = animator.AnimationEvent().Subscribe([&](std::string_view told) { isTold |= event == told; });
	// With 0 seconds it ends at once, without waiting for a frame.
	while (!isTold && clock.Time() < end)
		co_await NextFrame();
}

} // namespace rooftop
