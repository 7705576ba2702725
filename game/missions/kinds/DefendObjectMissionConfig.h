#pragma once

#include "game/missions/kinds/MissionConfig.h"
#include "game/missions/stages/Defence.h"

namespace rooftop {

// The player protects somebody until his work is done.
struct DefendObjectMissionConfig : MissionConfig, Defence
{
	MissionType Type() const override { return MissionType::DefendObject; }
	void AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const override;
	void Check(ContentReader& reader) const override { Defence::Check(reader); }

	DESCRIBED(DefendObjectMissionConfig)
};

} // namespace rooftop
