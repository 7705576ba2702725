#include "game/camera/CamSlowMotionDelay.h"

#include "base/container/Container.h"
#include "engine/flow/Flows.h"
#include "engine/flow/Waits.h"
#include "engine/frame/FrameLoop.h"
#include "game/camera/CameraEffects.h"
#include "game/flow/ITimeScaleService.h"

#include <algorithm>

namespace rooftop {

DESCRIBE_DERIVED(CamSlowMotionDelay, Component, SlowMotionTimeScale)

// A pause, or any other change of the time scale, ends the slow motion at once.
void CamSlowMotionDelay::Construct(ITimeScaleService& timeScale)
{
	_timeScaleChange = timeScale.OnTimeScaleChanged.Subscribe([this] {
		_isSlow = false;
		Flows().Stop();
	});
}

void CamSlowMotionDelay::WhenDisabled()
{
	if (std::exchange(_isSlow, false))
		FrameLoop::Current().Time().SetTimeScale(1);
}

void CamSlowMotionDelay::StartSlowMotionDelay(float duration) { Start(Slow(duration)); }

void CamSlowMotionDelay::StartSlowMotion(const SlowMotionSettings& settings) { Start(Slow(settings)); }

void CamSlowMotionDelay::Start(Flow<> slowMotion)
{
	if (!IsRunning() || std::exchange(_isSlow, true))
		return;
	Flows().Start(std::move(slowMotion));
}

Flow<> CamSlowMotionDelay::Slow(float duration)
{
	FrameLoop::Current().Time().SetTimeScale(SlowMotionTimeScale);
	co_await RealSeconds(duration);
	FrameLoop::Current().Time().SetTimeScale(1);
	_isSlow = false;
}

Flow<> CamSlowMotionDelay::Slow(SlowMotionSettings settings)
{
	Clock& clock = FrameLoop::Current().Time();
	for (float time = 0; time <= settings.Duration; time += clock.UnscaledDeltaTime())
	{
		const float part = settings.Duration > 0 ? time / settings.Duration : 1;
		clock.SetTimeScale(std::clamp(settings.ScaleCurve.Evaluate(part), 0.01f, 1.0f));
		co_await NextFrame();
	}
	clock.SetTimeScale(1);
	_isSlow = false;
}

} // namespace rooftop
