/*
 * Waits, then shows or hides the listed objects anew each frame until the duration is over. The
 * sign of a sine over the clock's time decides which, and its speed moves from the start value to
 * the end value.
 */
#include "studio/effects/FlickerEffect.h"

#include "base/maths/Maths.h"
#include "engine/flow/Flows.h"
#include "engine/flow/Waits.h"
#include "engine/frame/FrameLoop.h"
#include "engine/scene/SceneObject.h"
#include "studio/maths/MathUtilities.h"

namespace rooftop {

DESCRIBE_DERIVED(FlickerEffect, Component, pauzeBeforeStart, flickerSpeedStart, flickerSpeedEnd, Duration, DestroyOnFinish, GFX)

void FlickerEffect::WhenStarted() { Flows().Start(Flicker()); }

Flow<> FlickerEffect::Flicker()
{
	co_await Seconds(pauzeBeforeStart);
	const Clock& clock = FrameLoop::Current().Time();
	// Progress is the share of Duration that has passed: with 2 seconds, a frame of 0.02 seconds
	// adds 0.01.
	for (float progress = 0; progress < 1; progress += clock.DeltaTime() / Duration)
	{
		const float speed = MathUtilities::Coserp(flickerSpeedStart, flickerSpeedEnd, progress);
		// At a steady speed of 15 a full blink would take 2π/15, about 0.42 seconds.
		Show(Sin(static_cast<float>(clock.Time()) * speed) > 0);
		co_await NextFrame();
	}
	// The last step may have left the objects visible.
	Show(false);
	if (DestroyOnFinish)
		Object().Destroy();
}

void FlickerEffect::Show(bool isShown)
{
	for (const Ref<SceneObject>& object : GFX)
		if (object)
			object->SetActive(isShown);
}

} // namespace rooftop
