#pragma once

#include "game/missions/phases/CutscenePhases.h"
#include "game/missions/phases/WebIntroTutorialPhase.h"
#include "game/missions/stages/BaseStage.h"

// What is told between the other stages of a mission.
namespace rooftop {

// Plays a cutscene, and hides the windows of play meanwhile.
struct TimelineCutsceneStage : BaseStage
{
	enum class FadeScreenShowingType
	{
		DontShowFadeScreen = 0,
		ShowFadeScreenOnPreparing = 1, // only for the first stage: the screen stays dark until then
		ShowFadeScreenOnEnter = 2,
	};

	FadeScreenShowingType FadeScreenShowing = FadeScreenShowingType::DontShowFadeScreen;
	float ShowFadeScreenDuration = 0.8f;
	Owned<TimelineCutscenePhaseConfig> CutscenePhase;
	List<UnitAttribute> AttributesToAddOnStartStage = Empty;     // to the player, besides those of all cutscenes
	List<UnitAttribute> AttributesToRemoveOnFinishStage = Empty;

	void Check(ContentReader& reader) const override;

	DESCRIBED(TimelineCutsceneStage)

protected:
	void AddPhasesInternal(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const override;
	List<UnitAttribute> GetAttributesToAddOnStartStage() const override;
	List<UnitAttribute> GetAttributesToRemoveOnFinishStage() const override;
};
ENUM(TimelineCutsceneStage::FadeScreenShowingType, DontShowFadeScreen, ShowFadeScreenOnPreparing, ShowFadeScreenOnEnter)

// The hero plays an animation.
struct AnimationCinematicStage : BaseStage
{
	AnimatorTriggerInfo CinematicAnimation;
	bool ShowFadeOnBeginningScreen = false; // only for the first stage: the screen stays dark until then
	float ShowFadeScreenDuration = 0.8f;
	float HideFadeScreenDuration = 0.1f;

	DESCRIBED(AnimationCinematicStage)

protected:
	void AddPhasesInternal(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const override;
	List<UnitAttribute> GetAttributesToAddOnStartStage() const override;
	List<UnitAttribute> GetAttributesToRemoveOnFinishStage() const override;
};

// The screen becomes dark, or light again.
struct FadeScreenSwitchStage : IStage
{
	float ShowFadeScreenDuration = 0.8f;
	bool IsShow = false;         // if true, it becomes dark
	bool StartOnPrepare = false; // already while the mission is prepared

	void AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const override;

	DESCRIBED(FadeScreenSwitchStage)
};

// The windows of the battle go, or come back.
struct SetBattleUIStage : IStage
{
	bool IsBattleUIEnabled = false;

	void AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const override;

	DESCRIBED(SetBattleUIStage)
};

// The hero learns to swing.
struct WebIntroTutorialStage : IStage
{
	Owned<rooftop::WebIntroTutorialConfig> WebIntroTutorialConfig;

	void AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const override;
	void Check(ContentReader& reader) const override;

	DESCRIBED(WebIntroTutorialStage)
};

} // namespace rooftop
