/*
 * Builds the phases of three missions that open with a scene and may teach the player a button.
 * Two share `CinematicOpening`, which adds the hero's animation and then the lesson; the third
 * puts a cutscene before the lesson. What is switched for the scene, such as screens and player
 * attributes, is switched back by later phases, so steps have to be moved in pairs. The checks
 * refuse content whose lesson is missing or could not be finished.
 */
#include "game/missions/kinds/WebIntroMissionConfigs.h"

#include "base/records/ContentReader.h"
#include "base/records/Copy.h"
#include "game/enemies/BrainConfig.h"
#include "game/missions/IMissionInfo.h"
#include "game/missions/phases/ParallelPhasesPhase.h"
#include "game/missions/phases/PlayerPhases.h"
#include "game/missions/phases/SequenceOfPhasesPhase.h"
#include "game/missions/phases/SetActiveScreenPhase.h"
#include "game/missions/phases/ShowMissionNarrativePhase.h"
#include "game/missions/phases/TrafficPhases.h"
#include "game/skills/SkillModel.h"

#include <algorithm>

namespace rooftop {

DESCRIBE_DERIVED(CinematicFightMissionConfig, FightMissionConfig, ShowHideScreen, PlayCinematicAnimation, DisableTutorial,
	CinematicAnimation, WebIntroTutorialConfig, ResetTrafficLightsBefore, ForceAddInBattleAttribute)
DESCRIBE_DERIVED(CinematicReachPointMissionConfig, MissionConfig, ShowHideScreen, PlayCinematicAnimation, CinematicAnimation,
	WebIntroTutorialConfig, ResetTrafficLightsBefore, ReachPointConfig)
DESCRIBE_DERIVED(TimelineWebIntroTutorialMissionConfig, MissionConfig, CutscenePhase, AttributesToAdd, AttributesToRemove,
	ShowHideScreen, WebIntroTutorialConfig, ReachPointConfig)

namespace {

// The mission's own mark leads there.
void AddGoal(const Owned<ReachPointPhaseConfig>& goal, const IMissionInfo& mission, PhaseConfigs& phases)
{
	// The goal is optional: without one no way is added, and the mission ends with the phases
	// before it.
	if (!goal)
		return;
	// A goal without a target point falls back to the mission's start point. The other settings
	// are copied from the goal in both cases.
	auto& way = AddWayTo(goal->TargetPoint.IsMissingOrEmpty() ? mission.MissionStartPoint() : goal->TargetPoint, mission, phases);
	way.SpawnPointIndicators = goal->SpawnPointIndicators;
	way.CompleteIfPlayerNearPointOnStart = goal->CompleteIfPlayerNearPointOnStart;
	way.DetectDistance = goal->DetectDistance;
	way.Collider = goal->Collider;
}

// Adds a phase that puts `CinematicPlaying` on the player or takes it off. Whoever adds it with
// true must add one with false later, or the attribute stays.
void SetPlaying(bool isPlaying, PhaseConfigs& phases)
{
	auto& attributes = AddPhase<SetPlayerAttributesPhaseConfig>(phases);
	(isPlaying ? attributes.AttributesToAdd : attributes.AttributesToRemove).Add(UnitAttribute::CinematicPlaying);
}

// The lesson waits until the player presses its button. Meanwhile only the enabled buttons answer.
void CheckLesson(const Owned<rooftop::WebIntroTutorialConfig>& lesson, ContentReader& reader)
{
	// The null test has to come first, as the other branch reads the lesson. An empty
	// `EnabledSkills` is refused too: with A and B enabled, a `ButtonAction` of A passes and C
	// does not.
	if (!lesson)
		reader.Refuse(lesson, "What does the lesson look like?");
	else if (std::ranges::find(lesson->EnabledSkills, lesson->ButtonAction) == lesson->EnabledSkills.end())
		reader.Refuse(lesson->EnabledSkills, "The lesson never ends: its ButtonAction must stand here, or nobody can press it.");
}

} // namespace

// The fade-in is the counterpart of the fade-out that the missions add under the same
// `ShowHideScreen`. It is added even when there is no animation to play.
void CinematicOpening::AddAnimation(PhaseConfigs& phases) const
{
	if (ShowHideScreen)
		AddFadeIn(0, phases);
	if (!PlayCinematicAnimation)
		return;
	auto& scene = AddPhase<PlayerPlayCinematicAnimationPhaseConfig>(phases);
	scene.Animation = CinematicAnimation;
	// The hero stays in the cinematic state when the animation is left, so what follows has to end
	// it.
	scene.IsCinematicStateOnExit = true;
}

// The battle screens come back only after the lesson, so they are not there while it runs.
void CinematicOpening::AddLesson(PhaseConfigs& phases) const
{
	AddWebIntro(WebIntroTutorialConfig, phases);
	AddBattleScreens(true, phases);
	if (ResetTrafficLightsBefore)
		AddPhase<ResetTrafficLightsPhaseConfig>(phases);
}

// --- With a fight

void CinematicFightMissionConfig::AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const
{
	AddPhase<RestoreSquadHealthPhaseConfig>(phases);
	if (PlayCinematicAnimation)
		SetPlaying(true, phases);
	if (ShowHideScreen)
		AddFadeOut(ShowFadeScreenDuration, true, phases);
	AddRoadBlock(mission->MissionStartPoint(), CarMovementBlockAreaRadius, phases);
	AddMissionScreens(ScreenShowType::MakeInvisible, phases);
	// One phase does both, so the player gets `ForceInBattle` and loses `JustSpawned` in the same
	// step.
	if (ForceAddInBattleAttribute)
	{
		auto& attributes = AddPhase<SetPlayerAttributesPhaseConfig>(phases);
		attributes.AttributesToAdd = {UnitAttribute::ForceInBattle};
		attributes.AttributesToRemove = {UnitAttribute::JustSpawned};
	}
	// `DisableTutorial` decides more than whether there is a lesson: only the cinematic body can
	// let the fight run beside the animation.
	if (DisableTutorial)
		AddCinematicBody(mission, phases);
	else
		AddTutorialBody(mission, phases);
	// In the cinematic body the attribute has already gone at the end of the animation. In the
	// tutorial body this is the only removal, so there it stays on through the lesson and the
	// fight.
	if (PlayCinematicAnimation)
		SetPlaying(false, phases);
}

// The enemies come while he plays his animation.
void CinematicFightMissionConfig::AddCinematicBody(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const
{
	if (PlayCinematicAnimation)
	{
		// The fight and the scene get a sequence each. The attribute and the screens are switched
		// at the end of the scene's sequence, so they don't wait for the fight to be over.
		PhaseConfigs& together = AddPhase<ParallelPhasesPhaseConfig>(phases).Phases;
		AddFight(mission, AddPhase<SequenceOfPhasesPhaseConfig>(together).Phases);
		PhaseConfigs& scene = AddPhase<SequenceOfPhasesPhaseConfig>(together).Phases;
		AddAnimation(scene);
		SetPlaying(false, scene);
		AddBattleScreens(true, scene);
	}
	else
	{
		// `PlayCinematicAnimation` is false here, so this adds a fade-in at most.
		AddAnimation(phases);
		AddFight(mission, phases);
		AddBattleScreens(true, phases);
	}
	// There is no lesson in this body, so the flag takes effect after the fight.
	// `ResetTrafficLights` is not read here.
	if (ResetTrafficLightsBefore)
		AddPhase<ResetTrafficLightsPhaseConfig>(phases);
}

void CinematicFightMissionConfig::AddTutorialBody(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const
{
	AddAnimation(phases);
	AddLesson(phases);
	AddFight(mission, phases);
	// Independent of `ResetTrafficLightsBefore`, which `AddLesson` handles: with both set, the
	// lights are reset after the lesson and again after the fight.
	if (ResetTrafficLights)
		AddPhase<ResetTrafficLightsPhaseConfig>(phases);
}

void CinematicFightMissionConfig::Check(ContentReader& reader) const
{
	FightMissionConfig::Check(reader);
	// The cinematic body never uses the lesson, so a mission with `DisableTutorial` may leave it
	// out.
	if (!DisableTutorial)
		CheckLesson(WebIntroTutorialConfig, reader);
}

// --- With a way

void CinematicReachPointMissionConfig::AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const
{
	constexpr float FadeDuration = 0.7f; // seconds
	AddPhase<RestoreSquadHealthPhaseConfig>(phases);
	if (ShowHideScreen)
		AddFadeOut(FadeDuration, false, phases);
	// The screens go off for the animation and the lesson. `AddLesson` ends by switching them on
	// again.
	AddBattleScreens(false, phases);
	AddAnimation(phases);
	AddLesson(phases);
	// A mission that doesn't show its narrative at the start shows it here, once the lesson is
	// over and before the way begins.
	if (!ShowMissionNarrativeOnStart)
		AddPhase<ShowMissionNarrativePhaseConfig>(phases).MissionInfo = mission;
	AddGoal(ReachPointConfig, *mission, phases);
}

void CinematicReachPointMissionConfig::Check(ContentReader& reader) const
{
	CheckLesson(WebIntroTutorialConfig, reader);
}

// --- Behind a cutscene

void TimelineWebIntroTutorialMissionConfig::AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const
{
	// This config doesn't derive from `OpeningCutscene`, so a local one carries the two lists to
	// reuse its handling of attributes. Its other fields keep their defaults.
	OpeningCutscene attributes;
	attributes.AttributesToAdd = AttributesToAdd;
	attributes.AttributesToRemove = AttributesToRemove;
	if (ShowHideScreen)
		AddFadeOut(0, false, phases);
	AddPhase<RestoreSquadHealthPhaseConfig>(phases);
	attributes.AddBeginning(phases);
	// The scene's steps need their order and share a sequence. The fade-in goes into `together`
	// beside it, so the picture returns while the cutscene starts, not after the lesson.
	PhaseConfigs& together = AddPhase<ParallelPhasesPhaseConfig>(phases).Phases;
	PhaseConfigs& scene = AddPhase<SequenceOfPhasesPhaseConfig>(together).Phases;
	AddPhase<SetPlayerRootMotionPhaseConfig>(scene).IsDisable = true;
	AddCutscene(CutscenePhase, *mission, scene);
	// Stands right behind the cutscene and leaves `IsDisable` at its default, unlike the phase
	// before it.
	AddPhase<SetPlayerRootMotionPhaseConfig>(scene);
	AddWebIntro(WebIntroTutorialConfig, scene);
	AddMissionScreens(ScreenShowType::MakeVisible, scene);
	attributes.AddEndAttributes(scene);
	if (ShowHideScreen)
		AddFadeIn(0, together);
	// Belongs to the outer list, so the way begins after the whole scene with its lesson.
	AddGoal(ReachPointConfig, *mission, phases);
}

void TimelineWebIntroTutorialMissionConfig::Check(ContentReader& reader) const
{
	if (!CutscenePhase)
		reader.AddError(CutscenePhase, "Which cutscene?");
	CheckLesson(WebIntroTutorialConfig, reader);
}

} // namespace rooftop
