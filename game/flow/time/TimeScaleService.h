#pragma once

#include "engine/flow/Flows.h"
#include "game/flow/IPauseService.h"
#include "game/flow/ITimeScaleService.h"

#include <vector>

namespace rooftop {

// Pauses and slow motion share one pile of time scales: whoever ends goes back to the one below.
class TimeScaleService final : public ITimeScaleService, public IPauseService
{
public:
	void ResetTimeScale() override;
	void ResetTimeScale(float unfreezeDuration, std::function<bool()> cancel) override;
	void SetTimeScale(float freezeDuration, float timeScaleTarget, std::function<bool()> cancel) override;

	void RequestPause(const TypeKey& requester) override;
	void ReleasePauseRequest(const TypeKey& requester) override;
	void ReleaseAll() override;

private:
	void Push(float timeScale);
	float Pop();
	void SetAtOnce(float timeScale);
	Flow<> Change(float duration, float target, std::function<bool()> cancel);

	std::vector<float> _timeScales; // earlier time scales, to go back to
	float _current = 1;             // the time scale, or the one that time is on its way to
	std::vector<const TypeKey*> _pauseRequesters;
	Flows _change;
};

} // namespace rooftop
