#include "game/missions/kinds/FightMissionConfig.h"

#include "game/enemies/BrainConfig.h"
#include "game/missions/IMissionInfo.h"
#include "game/missions/MissionEnvironmentId.h"
#include "game/missions/phases/EquipEquipmentPhase.h"
#include "game/missions/waves/WavesPhase.h"

namespace rooftop {

DESCRIBE_DERIVED(FightMissionConfig, MissionConfig, CarMovementBlockAreaRadius, SetTrafficLightsToRed, ResetTrafficLights,
	IsBoss, Waves, BotsBrainConfig, FightProgressToCompletePhase, ClearWavesOnExit, Equipment)

void FightMissionConfig::AddPhases(const IMissionInfo& mission, PhaseConfigs& phases) const
{
	for (EquipmentId thing : Equipment)
	{
		auto equip = std::make_shared<EquipEquipmentPhaseConfig>();
		equip->EquipmentId = thing;
		phases.push_back(std::move(equip));
	}
	auto fight = std::make_shared<WavesPhaseConfig>();
	fight->WavesConfig = Waves;
	fight->BotsBrainConfig = BotsBrainConfig;
	fight->EnemyGroupId = EnemyGroupId(mission.MissionEnvironmentId().View());
	fight->CompleteCondition = FightProgressToCompletePhase;
	fight->SpawnPointId = mission.MissionStartPoint();
	fight->ClearUnitsOnExit = ClearWavesOnExit;
	phases.push_back(std::move(fight));
}

} // namespace rooftop
