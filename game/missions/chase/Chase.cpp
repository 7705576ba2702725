/*
 * Turns the settings of a chase into phases of a mission and checks those settings. AddCars adds
 * the phase that spawns the chased car and the police, and AddMainSequence adds the phases in
 * which the player deals with that car. The checks report to the reader what is missing.
 */
#include "game/missions/chase/Chase.h"

#include "base/records/ContentReader.h"
#include "game/city/CarConfiguration.h"
#include "game/city/RoadSystemMask.h"
#include "game/missions/IMissionInfo.h"
#include "game/missions/chase/ChasePhases.h"
#include "game/missions/phases/CompleteAnyPhase.h"
#include "game/missions/phases/NonLoosePhasesQueuePhase.h"

namespace rooftop {

void Chase::AddMainSequence(PhaseConfigs& phases) const
{
	// Both car phases get the same help for the player and differ only in the tag of the tutorial.
	auto help = [this](ChaseCarPhaseConfig& phase, const std::string& tag) {
		phase.TutorialTag = tag;
		phase.AvailableCharacters = AvailableCharacters;
		phase.TimeFreezeDuration = TimeFreezeDuration;
		phase.TimeUnfreezeDuration = TimeUnfreezeDuration;
		phase.TimeScale = TimeScale;
	};
	PhaseConfigs& any = AddPhase<CompleteAnyPhaseConfig>(phases).Phases;
	// The queue lies inside any, and the destroy phase is later added beside it, not as its third
	// step.
	PhaseConfigs& queue = AddPhase<NonLoosePhasesQueuePhaseConfig>(any).Phases;
	help(AddPhase<ZipToChaseCarPhaseConfig>(queue), ZipSkillTutorialTag);
	AddPhase(queue, StopCarCinematicConfig);
	help(AddPhase<DestroyCarPhaseConfig>(any), RocketSkillTutorialTag);
}

void Chase::CheckChase(ContentReader& reader) const
{
	if (!StopCarCinematicConfig)
		reader.AddError(StopCarCinematicConfig, "How is the car stopped?");
}

void ChaseCars::AddCars(const IMissionInfo& mission, bool hasEntryCinematic, PhaseConfigs& phases) const
{
	auto& cars = AddPhase<SpawnMissionCarPhaseConfig>(phases);
	cars.Car = EnemyCar;
	cars.PoliceCars = PoliceCars;
	cars.PathMask = Path;
	cars.HasEntryCinematic = hasEntryCinematic;
	cars.IndicatorType = mission.IndicatorType();
	cars.Family = mission.Family();
}

void ChaseCars::CheckCars(ContentReader& reader) const
{
	// The null test comes first, since the type is read through the pointer.
	if (!EnemyCar || EnemyCar->Type != CarType::Mission)
		reader.AddError(EnemyCar, "Which car is chased? Its Type is Mission.");
	if (!Path)
		reader.AddError(Path, "Where does it drive?");
	// An empty list passes, but a listed car must be set.
	for (const std::shared_ptr<const CarConfiguration>& car : PoliceCars)
		if (!car)
			reader.AddError(car, "Which car?");
}

} // namespace rooftop
