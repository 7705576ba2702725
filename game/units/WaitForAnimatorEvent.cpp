#include "game/units/WaitForAnimatorEvent.h"

#include "engine/flow/Waits.h"
#include "game/units/IUnitAnimator.h"

namespace rooftop {

Flow<> WaitForAnimatorEvent(IUnitAnimator& animator, AnimatorEventName event)
{
	bool isTold = false;
	const Subscription events = animator.AnimationEvent().Subscribe([&](std::string_view told) { isTold |= event == told; });
	while (!isTold)
		co_await NextFrame();
}

} // namespace rooftop
