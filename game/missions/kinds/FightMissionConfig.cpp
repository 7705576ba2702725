#include "game/missions/kinds/FightMissionConfig.h"

#include "base/records/ContentReader.h"
#include "game/enemies/BrainConfig.h"
#include "game/missions/IMissionInfo.h"
#include "game/missions/phases/EquipEquipmentPhase.h"
#include "game/missions/phases/ShowMissionNarrativePhase.h"
#include "game/missions/phases/TrafficPhases.h"
#include "game/missions/waves/WavesPhase.h"

namespace rooftop {

DESCRIBE_DERIVED(FightMissionConfig, MissionConfig, CarMovementBlockAreaRadius, SetTrafficLightsToRed, ResetTrafficLights,
	IsBoss, Waves, BotsBrainConfig, FightProgressToCompletePhase, ClearWavesOnExit, InteractionConfig, Equipment)

void FightMissionConfig::AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const
{
	AddEquipment(Equipment, phases);
	AddRoadBlock(mission->MissionStartPoint(), CarMovementBlockAreaRadius, phases);
	if (SetTrafficLightsToRed)
		AddPhase<SetStateTrafficLightsPhaseConfig>(phases).State = TrafficLightState::Stop;
	AddWaves(*mission, phases);
	if (InteractionConfig)
		AddTalk(*InteractionConfig, *mission, phases);
	if (ResetTrafficLights)
		AddPhase<ResetTrafficLightsPhaseConfig>(phases);
}

void FightMissionConfig::AddFight(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const
{
	if (SetTrafficLightsToRed)
		AddPhase<SetStateTrafficLightsPhaseConfig>(phases).State = TrafficLightState::Stop;
	if (!ShowMissionNarrativeOnStart)
		AddPhase<ShowMissionNarrativePhaseConfig>(phases).MissionInfo = mission;
	AddWaves(*mission, phases);
}

void FightMissionConfig::AddWaves(const IMissionInfo& mission, PhaseConfigs& phases) const
{
	auto& fight = AddPhase<WavesPhaseConfig>(phases);
	fight.TakePlaceIn(mission);
	fight.WavesConfig = Waves;
	fight.BotsBrainConfig = BotsBrainConfig;
	fight.CompleteCondition = FightProgressToCompletePhase;
	fight.ClearUnitsOnExit = ClearWavesOnExit;
}

void FightMissionConfig::Check(ContentReader& reader) const
{
	if (Waves.IsEmpty())
		reader.AddError(Waves, "A fight needs waves.");
}

} // namespace rooftop
