#pragma once

#include "game/missions/kinds/MissionConfig.h"
#include "game/missions/stages/IStage.h"

namespace rooftop {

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

} // namespace rooftop
