#include "game/missions/debug/DebugFightMissionConfig.h"

#include "base/records/ContentReader.h"
#include "game/missions/IMissionInfo.h"
#include "game/missions/MissionEnvironmentId.h"
#include "game/missions/phases/SetEnemyHealthPhase.h"

namespace rooftop {

DESCRIBE_DERIVED(DebugFightMissionConfig, MissionConfig, FightMissionConfig, UnitGroups)

// The streets stay as they are: a mission of the campaign may have closed them.
void DebugFightMissionConfig::AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const
{
	FightMissionConfig->AddWaves(*mission, phases);
	auto& health = AddPhase<SetEnemyHealthPhaseConfig>(phases);
	health.DebugMissionUnitGroups = UnitGroups;
	health.EnemyGroupId = mission->MissionEnvironmentId().EnemyGroup();
}

void DebugFightMissionConfig::Check(ContentReader& reader) const
{
	if (FightMissionConfig)
		FightMissionConfig->Fight::Check(reader); // nobody must be led there: it stands before the player
	else
		reader.AddError(*this, "Testers need a FightMissionConfig.");
}

} // namespace rooftop
