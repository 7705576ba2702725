/*
 * Builds a fight at the start point, with optional equipment, red lights and a closing
 * interaction. AddFight offers derived kinds a shorter version without equipment, road block,
 * interaction or reset.
 */
#include "game/missions/kinds/FightMissionConfig.h"

#include "base/records/ContentReader.h"
#include "game/enemies/BrainConfig.h"
#include "game/missions/IMissionInfo.h"
#include "game/missions/phases/EquipEquipmentPhase.h"
#include "game/missions/phases/ShowMissionNarrativePhase.h"
#include "game/missions/phases/TrafficPhases.h"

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
	// Independent of SetTrafficLightsToRed, so a mission can leave the lights red or reset lights
	// that it didn't set itself.
	if (ResetTrafficLights)
		AddPhase<ResetTrafficLightsPhaseConfig>(phases);
}

void FightMissionConfig::Check(ContentReader& reader) const
{
	// The base must be named, since a plain Check would call this method again.
	Fight::Check(reader);
}

void FightMissionConfig::AddFight(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const
{
	if (SetTrafficLightsToRed)
		AddPhase<SetStateTrafficLightsPhaseConfig>(phases).State = TrafficLightState::Stop;
	// Added here only if the narrative isn't shown at the start, so it doesn't appear twice.
	if (!ShowMissionNarrativeOnStart)
		AddPhase<ShowMissionNarrativePhaseConfig>(phases).MissionInfo = mission;
	AddWaves(*mission, phases);
}

} // namespace rooftop
