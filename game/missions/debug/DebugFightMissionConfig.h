#pragma once

#include "game/missions/DebugMissionUnitGroup.h"
#include "game/missions/kinds/FightMissionConfig.h"

namespace rooftop {

// A fight whose enemies a tester chooses. The first place of its first wave is theirs.
struct DebugFightMissionConfig : MissionConfig
{
	Owned<rooftop::FightMissionConfig> FightMissionConfig;
	List<DebugMissionUnitGroup> UnitGroups = Empty; // what he chose

	MissionType Type() const override { return FightMissionConfig->Type(); }
	void AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const override;
	void Check(ContentReader& reader) const override;

	DESCRIBED(DebugFightMissionConfig)
};

} // namespace rooftop
