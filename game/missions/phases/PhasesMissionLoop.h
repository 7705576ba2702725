#pragma once

#include "base/ids/DistrictId.h"
#include "engine/flow/Flows.h"
#include "game/missions/IMissionLoop.h"
#include "game/missions/phases/CurrentPhase.h"
#include "game/missions/phases/PhaseList.h"
#include "metagame/rules/metrics/IGameMetric.h"

namespace rooftop {

class IGameMetricWriter;

// Its owner gives it to `FrameLoop::Discard` when it is done with it.
class PhasesMissionLoop final : public IMissionLoop
{
public:
	// The metric is written when the mission is won.
	PhasesMissionLoop(PhaseList phases, const CompleteMissionMetric& success, IGameMetricWriter& metrics);

	MissionState State() const override;
	float LevelStartTime() const override { return _levelStartTime; }
	rooftop::MissionType MissionType() const override { return _success.MissionType; }
	std::vector<EventData> StagesInfo() const override;

	Flow<> Prepare() override;
	Flow<> Clear() override;
	void Play() override;
	void Complete() override;
	void RestartTimer() override;
	void CompleteWithoutPostBattleScreen() override { _current.Leave(); }
	void Reset() override;

private:
	void Play(int index);
	void End();

	PhaseList _phases;
	bool _isCleared = false; // a mission that was cleared is neither won nor lost
	CompleteMissionMetric _success;
	IGameMetricWriter& _metrics;
	CurrentPhase _current;
	float _levelStartTime = 0;
	Task<> _preparation;
	Flows _flows{*this};
};

} // namespace rooftop
