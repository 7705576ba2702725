#pragma once

#include "game/missions/DebugMissionUnitGroup.h"
#include "game/missions/kinds/FightMissionConfig.h"

namespace rooftop {

// A fight whose enemies a tester chooses. They stand at the first place of its first wave.
struct DebugFightMissionConfig : MissionConfig
{
	Owned<rooftop::FightMissionConfig> FightMissionConfig;
	List<DebugMissionUnitGroup> UnitGroups = Empty; // the enemies that he chose

	MissionType Type() const override { return FightMissionConfig->Type(); }
	void AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const override;
	void Check(ContentReader& reader) const override;

	DESCRIBED(DebugFightMissionConfig)
};

} // namespace rooftop
