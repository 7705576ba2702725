#pragma once

#include "base/events/Subscription.h"
#include "engine/flow/Flow.h"
#include "engine/scene/Component.h"

namespace rooftop {

class ITimeScaleService;
struct SlowMotionSettings;

// Slows the game down for a moment of real time, one at a time. It stands on the camera that the player looks through.
class CamSlowMotionDelay : public Component
{
public:
	float SlowMotionTimeScale = 0.2f;

	void StartSlowMotionDelay(float duration);
	void StartSlowMotion(const SlowMotionSettings& settings);

	void Construct(ITimeScaleService& timeScale);
	void WhenDisabled() override;

	DESCRIBED(CamSlowMotionDelay)

private:
	void Start(Flow<> slowMotion);
	Flow<> Slow(float duration);
	Flow<> Slow(SlowMotionSettings settings);

	bool _isSlow = false;
	Subscription _timeScaleChange;
};

} // namespace rooftop
