/*
 * Lines up the phases of a car chase: the entry, the chase, an optional second cutscene and the
 * resets. The helpers append to the same list, so the order of the calls is the order of the
 * phases. Each optional part is governed by its own setting.
 */
#include "game/missions/kinds/ChaseCarMissionConfig.h"

#include "game/city/CarConfiguration.h"
#include "game/city/RoadSystemMask.h"
#include "game/missions/chase/ChasePhases.h"
#include "game/missions/kinds/MissionCutscenes.h"
#include "game/missions/phases/ParallelPhasesPhase.h"
#include "game/missions/phases/PlayerPhases.h"
#include "game/missions/phases/SetActiveScreenPhase.h"
#include "game/missions/phases/TrafficPhases.h"

namespace rooftop {

DESCRIBE_DERIVED(ChaseCarMissionConfig, MissionConfig, EntryCutscenePhase, ShowHideScreen, Path, EnemyCar, PoliceCars,
	SetRedTrafficLights, ZipSkillTutorialTag, RocketSkillTutorialTag, AvailableCharacters, TimeFreezeDuration, TimeUnfreezeDuration,
	TimeScale, StopCarCinematicConfig, DestroyCar, ShowFadeScreen, CutsceneAfterChase)

void ChaseCarMissionConfig::AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const
{
	if (SetRedTrafficLights)
		AddPhase<SetStateTrafficLightsPhaseConfig>(phases).State = TrafficLightState::Stop;
	// The cars are added exactly once: by AddEntry in the middle of its cutscene setup, or
	// directly if there is no cutscene.
	if (EntryCutscenePhase)
		AddEntry(*mission, phases);
	else
		AddCars(*mission, false, phases);
	AddMainSequence(phases);
	if (CutsceneAfterChase)
		AddCutsceneAfterChase(*mission, phases);
	// The roads are reset in any case, the traffic lights only if this mission has set them.
	AddPhase<ResetRoadsPhaseConfig>(phases);
	if (SetRedTrafficLights)
		AddPhase<ResetTrafficLightsPhaseConfig>(phases);
}

void ChaseCarMissionConfig::AddEntry(const IMissionInfo& mission, PhaseConfigs& phases) const
{
	if (ShowHideScreen)
		AddFadeOut(ShowFadeScreenDuration, true, phases);
	AddMissionScreens(ScreenShowType::MakeInvisible, phases);
	AddCars(mission, true, phases);
	// Pairs with the removal after the cutscene. Without that phase the player would keep the
	// attribute during the chase.
	AddPhase<SetPlayerAttributesPhaseConfig>(phases).AttributesToAdd = {UnitAttribute::CinematicPlaying};
	// The fade-in runs beside the cutscene, so the picture returns while the scene already plays.
	// In sequence, one would have to wait for the other.
	PhaseConfigs& together = AddPhase<ParallelPhasesPhaseConfig>(phases).Phases;
	AddCutscene(EntryCutscenePhase, mission, together);
	if (ShowHideScreen)
		AddFadeIn(0, together);
	AddPhase<SetPlayerAttributesPhaseConfig>(phases).AttributesToRemove = {UnitAttribute::CinematicPlaying};
	AddPhase<FinishMissionCarCinematicStatePhaseConfig>(phases);
	AddMissionScreens(ScreenShowType::MakeVisible, phases);
}

void ChaseCarMissionConfig::AddCutsceneAfterChase(const IMissionInfo& mission, PhaseConfigs& phases) const
{
	AddMissionScreens(ScreenShowType::MakeInvisible, phases);
	if (ShowFadeScreen)
		AddFadeOut(ShowFadeScreenDuration, false, phases);
	// Stands between fade-out and fade-in, so with ShowFadeScreen the cars disappear while the
	// screen is dark.
	if (DestroyCar)
		AddPhase<RemoveMissionCarsPhaseConfig>(phases);
	if (ShowFadeScreen)
	{
		PhaseConfigs& together = AddPhase<ParallelPhasesPhaseConfig>(phases).Phases;
		AddFadeIn(ShowFadeScreenDuration, together);
		AddCutscene(CutsceneAfterChase, mission, together);
	}
	else
		AddCutscene(CutsceneAfterChase, mission, phases);
	AddMissionScreens(ScreenShowType::MakeVisible, phases);
}

// Both checks run, so one pass reports the errors of the cars and of the chase.
void ChaseCarMissionConfig::Check(ContentReader& reader) const
{
	CheckCars(reader);
	CheckChase(reader);
}

} // namespace rooftop
