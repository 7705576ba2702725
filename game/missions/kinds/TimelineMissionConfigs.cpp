/*
 * Builds the phases of two missions around a cutscene without a fight. The first hides the mission
 * screens, plays its cutscene and ends on a faded-out picture. The second sends the player along a
 * way before its opening, and may load another scene at the end.
 */
#include "game/missions/kinds/TimelineMissionConfigs.h"

#include "base/records/ContentReader.h"
#include "game/missions/phases/EnvironmentPhases.h"
#include "game/missions/phases/EquipEquipmentPhase.h"
#include "game/missions/phases/PlayerPhases.h"
#include "game/missions/phases/SetActiveScreenPhase.h"

namespace rooftop {

DESCRIBE_DERIVED(TimelineMissionConfig, MissionConfig, CutsceneConfig)
DESCRIBE_DERIVED(TimelineCinematicReachPointMissionConfig, MissionConfig, CutscenePhase, AttributesToAdd, AttributesToRemove,
	ShowHideScreen, HideMissionEnvironmentDuringCutscene, ReachPointConfig, Equipment, NeedToChangeScene, SceneId)

// The screens come back with whatever follows the mission.
void TimelineMissionConfig::AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const
{
	constexpr float FadeDuration = 0.4f; // seconds
	// The screens are made invisible between fade-out and fade-in, so the player doesn't see them
	// vanish.
	AddFadeOut(FadeDuration, true, phases);
	AddMissionScreens(ScreenShowType::MakeInvisible, phases);
	AddFadeIn(0, phases);
	AddCutscene(CutsceneConfig, *mission, phases);
	AddFadeOut(FadeDuration, true, phases);
}

void TimelineMissionConfig::Check(ContentReader& reader) const
{
	if (!CutsceneConfig)
		reader.AddError(CutsceneConfig, "Which cutscene?");
}

void TimelineCinematicReachPointMissionConfig::AddPhases(const std::shared_ptr<const IMissionInfo>& mission,
	PhaseConfigs& phases) const
{
	AddEquipment(Equipment, phases);
	AddWay(ReachPointConfig, *mission, phases);
	// Only the beginning depends on the cutscene. Health is restored and `AddOpening` called
	// without one too.
	if (CutscenePhase)
		AddBeginning(phases);
	AddPhase<RestoreSquadHealthPhaseConfig>(phases);
	AddOpening(*mission, phases, true);
	// The load stands last, behind everything that plays in the current scene. Without
	// `NeedToChangeScene`, `SceneId` is ignored.
	if (NeedToChangeScene)
		AddPhase<LoadScenePhaseConfig>(phases).SceneId = SceneId;
}

} // namespace rooftop
