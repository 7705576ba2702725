#pragma once

#include "game/missions/phases/AbstractPhase.h"

namespace rooftop {

// A phase that does something and is over, most of them at once. It always counts as a success:
//
//     Flow<> DelayPhase::Play() { co_await Seconds(_config.Duration); }
class FunctionPhase : public AbstractPhase
{
public:
	float ImpactToProgress() const final { return 0; }

protected:
	using AbstractPhase::AbstractPhase;

	virtual Flow<> Play() = 0;

	bool TrackDetails() const override { return false; }
	void OnEnter() final;
	void OnExit() final { SetState(MissionState::CompleteWithSuccess); }

private:
	Flow<> PlayToTheEnd();
};

} // namespace rooftop
