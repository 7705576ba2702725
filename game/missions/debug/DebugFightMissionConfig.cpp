#include "game/missions/debug/DebugFightMissionConfig.h"

#include "game/missions/IMissionInfo.h"
#include "game/missions/MissionEnvironmentId.h"
#include "game/missions/phases/SetEnemyHealthPhase.h"

namespace rooftop {

DESCRIBE_DERIVED(DebugFightMissionConfig, MissionConfig, FightMissionConfig, UnitGroups)

void DebugFightMissionConfig::AddPhases(const IMissionInfo& mission, PhaseConfigs& phases) const
{
	FightMissionConfig->AddPhases(mission, phases);
	auto health = std::make_shared<SetEnemyHealthPhaseConfig>();
	health->DebugMissionUnitGroups = UnitGroups;
	health->EnemyGroupId = EnemyGroupId(mission.MissionEnvironmentId().View());
	phases.push_back(std::move(health));
}

} // namespace rooftop
