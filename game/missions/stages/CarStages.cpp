/*
 * Translates the car stages of a mission into phases, which are appended to the given list and not
 * run here. The chase itself and the spawning of cars come from the bases Chase and ChaseCars.
 */
#include "game/missions/stages/CarStages.h"

#include "game/city/CarConfiguration.h"
#include "game/city/RoadSystemMask.h"
#include "game/missions/chase/ChasePhases.h"
#include "game/missions/phases/TrafficPhases.h"

namespace rooftop {

// ChaseCarStage declares no fields itself; those listed are inherited.
DESCRIBE_DERIVED(ChaseCarStage, IStage, ZipSkillTutorialTag, RocketSkillTutorialTag, AvailableCharacters,
	TimeFreezeDuration, TimeUnfreezeDuration, TimeScale, StopCarCinematicConfig)
DESCRIBE_DERIVED(SpawnMissionCarStage, IStage, Path, EnemyCar, PoliceCars, HasEntryCinematic)
DESCRIBE_DERIVED(FinishMissionCarCinematicStage, IStage)
DESCRIBE_DERIVED(RemoveMissionCarsStage, IStage)
DESCRIBE_DERIVED(SetTrafficLightsStage, IStage, IsRedLightsEnabled)

void ChaseCarStage::AddPhases(const std::shared_ptr<const IMissionInfo>&, PhaseConfigs& phases) const
{
	AddMainSequence(phases);
	AddPhase<ResetRoadsPhaseConfig>(phases);
}

void SpawnMissionCarStage::AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const
{
	// Reads the mission, so the pointer must not be null; the other stages here ignore it.
	AddCars(*mission, HasEntryCinematic, phases);
}

void FinishMissionCarCinematicStage::AddPhases(const std::shared_ptr<const IMissionInfo>&, PhaseConfigs& phases) const
{
	AddPhase<FinishMissionCarCinematicStatePhaseConfig>(phases);
}

void RemoveMissionCarsStage::AddPhases(const std::shared_ptr<const IMissionInfo>&, PhaseConfigs& phases) const
{
	AddPhase<RemoveMissionCarsPhaseConfig>(phases);
}

void SetTrafficLightsStage::AddPhases(const std::shared_ptr<const IMissionInfo>&, PhaseConfigs& phases) const
{
	// Setting and resetting are different phases, so red lights last until a later stage with
	// false gives them back.
	if (IsRedLightsEnabled)
		AddPhase<SetStateTrafficLightsPhaseConfig>(phases).State = TrafficLightState::Stop;
	else
		AddPhase<ResetTrafficLightsPhaseConfig>(phases);
}

} // namespace rooftop
