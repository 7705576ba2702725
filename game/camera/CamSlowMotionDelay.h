#pragma once

#include "engine/flow/Task.h"
#include "engine/scene/Component.h"
#include "studio/time/SlowMotion.h"

namespace rooftop {

struct SlowMotionSettings;

// Slows the game down for a moment of real time, one at a time. It stands on the camera that the player looks through.
class CamSlowMotionDelay : public Component
{
public:
	float SlowMotionTimeScale = 0.2f;

	void StartSlowMotionDelay(float duration);
	void StartSlowMotion(const SlowMotionSettings& settings);

	void WhenDisabled() override { _slowMotion.TakeBack(); }

	DESCRIBED(CamSlowMotionDelay)

private:
	void Start(Flow<> slowMotion);
	Flow<> Slow(float duration);
	Flow<> Slow(SlowMotionSettings settings);

	SlowMotion _slowMotion;
	Task<> _running;
};

} // namespace rooftop
