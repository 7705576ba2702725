/*
 * Slows the game for a while and then takes that back, either at one fixed scale or along a curve.
 * Both public calls pass a flow to Start, which runs it only if no other is pending, so a request
 * during slow motion is dropped and not queued.
 */
#include "game/camera/CamSlowMotionDelay.h"

#include "engine/flow/Flows.h"
#include "engine/flow/Waits.h"
#include "engine/frame/FrameLoop.h"
#include "game/camera/CameraEffects.h"

#include <algorithm>

namespace rooftop {

DESCRIBE_DERIVED(CamSlowMotionDelay, Component, SlowMotionTimeScale)

void CamSlowMotionDelay::StartSlowMotionDelay(float duration) { Start(Slow(duration)); }

void CamSlowMotionDelay::StartSlowMotion(const SlowMotionSettings& settings) { Start(Slow(settings)); }

void CamSlowMotionDelay::Start(Flow<> slowMotion)
{
	if (IsRunning() && !_running.IsPending())
		_running = Flows().Start(std::move(slowMotion));
}

Flow<> CamSlowMotionDelay::Slow(float duration)
{
	_slowMotion.Set(SlowMotionTimeScale);
	co_await RealSeconds(duration);
	_slowMotion.TakeBack();
}

// Takes the settings by value, because the flow reads them again after each frame, when the
// caller's object may be gone.
Flow<> CamSlowMotionDelay::Slow(SlowMotionSettings settings)
{
	// Adds up unscaled time, since scaled time would be stretched by the slowdown itself.
	for (float time = 0; time <= settings.Duration; time += FrameLoop::Current().Time().UnscaledDeltaTime())
	{
		// A Duration of 0 still runs the loop once, and counts as the end of the curve instead of
		// dividing by zero.
		const float part = settings.Duration > 0 ? time / settings.Duration : 1;
		// A curve that reaches 0 can't stop the game altogether, and one above 1 can't speed it
		// up.
		_slowMotion.Set(std::clamp(settings.ScaleCurve.Evaluate(part), 0.01f, 1.0f));
		co_await NextFrame();
	}
	_slowMotion.TakeBack();
}

} // namespace rooftop
