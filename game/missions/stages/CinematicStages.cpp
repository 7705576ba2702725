/*
 * Translates the stages for cutscenes, fades, battle windows and the web lesson into phases.
 * TimelineCutsceneStage and AnimationCinematicStage go through BaseStage, which puts their phases
 * between the adding and the removing of the attributes that their getters return. The other
 * stages append to the list directly and leave the player's attributes alone.
 */
#include "game/missions/stages/CinematicStages.h"

#include "base/records/ContentReader.h"
#include "game/missions/phases/PlayerPhases.h"
#include "game/missions/phases/SetActiveScreenPhase.h"
#include "game/skills/SkillModel.h"

namespace rooftop {

DESCRIBE_DERIVED(TimelineCutsceneStage, BaseStage, FadeScreenShowing, ShowFadeScreenDuration, CutscenePhase,
	AttributesToAddOnStartStage, AttributesToRemoveOnFinishStage)
DESCRIBE_DERIVED(AnimationCinematicStage, BaseStage, CinematicAnimation, ShowFadeOnBeginningScreen, ShowFadeScreenDuration,
	HideFadeScreenDuration)
DESCRIBE_DERIVED(FadeScreenSwitchStage, IStage, ShowFadeScreenDuration, IsShow, StartOnPrepare)
DESCRIBE_DERIVED(SetBattleUIStage, IStage, IsBattleUIEnabled)
DESCRIBE_DERIVED(WebIntroTutorialStage, IStage, WebIntroTutorialConfig)

void TimelineCutsceneStage::AddPhasesInternal(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const
{
	const bool isFaded = FadeScreenShowing != FadeScreenShowingType::DontShowFadeScreen;
	// The windows vanish and the squad is healed between fade-out and fade-in, so the player
	// doesn't see it happen. Without a fade both still take place, in plain view.
	if (isFaded)
		AddFadeOut(ShowFadeScreenDuration, FadeScreenShowing == FadeScreenShowingType::ShowFadeScreenOnPreparing, phases);
	AddMissionScreens(ScreenShowType::MakeInvisible, phases);
	AddPhase<RestoreSquadHealthPhaseConfig>(phases);
	if (isFaded)
		AddFadeIn(0, phases);
	// Root motion is off only around the cutscene; the second phase leaves IsDisable at its
	// default and so ends this.
	AddPhase<SetPlayerRootMotionPhaseConfig>(phases).IsDisable = true;
	AddCutscene(CutscenePhase, *mission, phases);
	AddPhase<SetPlayerRootMotionPhaseConfig>(phases);
	AddMissionScreens(ScreenShowType::MakeVisible, phases);
}

List<UnitAttribute> TimelineCutsceneStage::GetAttributesToAddOnStartStage() const
{
	// The stage's own list is appended, not put in place of this: one attribute in the content
	// gives two here. Repeated ones are not filtered out.
	List<UnitAttribute> attributes = {UnitAttribute::CinematicPlaying};
	for (UnitAttribute attribute : AttributesToAddOnStartStage)
		attributes.Add(attribute);
	return attributes;
}

List<UnitAttribute> TimelineCutsceneStage::GetAttributesToRemoveOnFinishStage() const
{
	// JustSpawned is removed although this stage never adds it, so a player who still carries it
	// from spawning loses it here.
	List<UnitAttribute> attributes = {UnitAttribute::CinematicPlaying, UnitAttribute::JustSpawned};
	for (UnitAttribute attribute : AttributesToRemoveOnFinishStage)
		attributes.Add(attribute);
	return attributes;
}

void TimelineCutsceneStage::Check(ContentReader& reader) const
{
	// AddPhasesInternal passes the cutscene on without a test, so a missing one has to be found
	// here.
	if (!CutscenePhase)
		reader.AddError(CutscenePhase, "Which cutscene?");
}

void AnimationCinematicStage::AddPhasesInternal(const std::shared_ptr<const IMissionInfo>&, PhaseConfigs& phases) const
{
	// The fade always begins during preparation, unlike in TimelineCutsceneStage, where the
	// content chooses. Healing again falls into the dark part.
	if (ShowFadeOnBeginningScreen)
		AddFadeOut(ShowFadeScreenDuration, true, phases);
	AddPhase<RestoreSquadHealthPhaseConfig>(phases);
	if (ShowFadeOnBeginningScreen)
		AddFadeIn(HideFadeScreenDuration, phases);
	auto& animation = AddPhase<PlayerPlayCinematicAnimationPhaseConfig>(phases);
	animation.Animation = CinematicAnimation;
	animation.IsCinematicStateOnExit = true;
}

// Adds and removes the same single attribute; JustSpawned stays as it is.
List<UnitAttribute> AnimationCinematicStage::GetAttributesToAddOnStartStage() const { return {UnitAttribute::CinematicPlaying}; }
List<UnitAttribute> AnimationCinematicStage::GetAttributesToRemoveOnFinishStage() const { return {UnitAttribute::CinematicPlaying}; }

void FadeScreenSwitchStage::AddPhases(const std::shared_ptr<const IMissionInfo>&, PhaseConfigs& phases) const
{
	// ShowFadeScreenDuration serves both directions, while StartOnPrepare counts only when the
	// screen goes dark.
	if (IsShow)
		AddFadeOut(ShowFadeScreenDuration, StartOnPrepare, phases);
	else
		AddFadeIn(ShowFadeScreenDuration, phases);
}

void SetBattleUIStage::AddPhases(const std::shared_ptr<const IMissionInfo>&, PhaseConfigs& phases) const
{
	AddBattleScreens(IsBattleUIEnabled, phases);
}

void WebIntroTutorialStage::AddPhases(const std::shared_ptr<const IMissionInfo>&, PhaseConfigs& phases) const
{
	AddWebIntro(WebIntroTutorialConfig, phases);
}

void WebIntroTutorialStage::Check(ContentReader& reader) const
{
	if (!WebIntroTutorialConfig)
		reader.AddError(WebIntroTutorialConfig, "What does the lesson look like?");
}

} // namespace rooftop
