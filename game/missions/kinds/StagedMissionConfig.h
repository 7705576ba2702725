#pragma once

#include "game/missions/kinds/MissionConfig.h"

namespace rooftop {

// A part of a staged mission as its author wrote it, such as a fight or a talk. There is one class for each kind:
//
//     void DelayStage::AddPhases(const std::shared_ptr<const IMissionInfo>&, PhaseConfigs& phases) const
//     {
//         AddPhase<DelayPhaseConfig>(phases).Duration = Duration;
//     }
struct IStage : Polymorphic
{
	virtual void AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const = 0;

	DESCRIBED(IStage)
};

// A mission that an author puts together out of stages.
struct StagedMissionConfig : MissionConfig
{
	rooftop::MissionType MissionType = rooftop::MissionType::Fight;
	List<Owned<IStage>> Stages = Empty;

	rooftop::MissionType Type() const override { return MissionType; }
	void AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const override;
	void Check(ContentReader& reader) const override;

	DESCRIBED(StagedMissionConfig)
};

// One after another, where a single stage is expected.
struct SequenceStages : IStage
{
	List<Owned<IStage>> Stages = Empty;

	void AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const override;

	DESCRIBED(SequenceStages)
};

// All at once, until the last one is over.
struct ParallelStages : IStage
{
	List<Owned<IStage>> Stages = Empty;

	void AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const override;

	DESCRIBED(ParallelStages)
};

} // namespace rooftop
