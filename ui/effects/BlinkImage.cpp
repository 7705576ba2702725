/*
 * Starts a flow at each enabling that sets the image's alpha from the curve once a frame, on
 * scaled time.
 */
#include "ui/effects/BlinkImage.h"

#include "engine/canvas/Image.h"
#include "engine/flow/Flows.h"
#include "engine/flow/Waits.h"
#include "engine/frame/FrameLoop.h"

namespace rooftop {

DESCRIBE_DERIVED(BlinkImage, Component, Image, Duration, AlphaCurve, Loop)

void BlinkImage::WhenEnabled() { Flows().Start(Blink()); }

Flow<> BlinkImage::Blink()
{
	for (float time = 0; time <= Duration || Loop; time += FrameLoop::Current().Time().DeltaTime())
	{
		// Reached only when looping: with a duration of 2, a time of 2.1 becomes 0.
		if (time > Duration)
			time = 0;
		Image->SetAlpha(AlphaCurve.Evaluate(time / Duration));
		co_await NextFrame();
	}
}

} // namespace rooftop
