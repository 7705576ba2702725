#pragma once

#include "game/audio/MusicTheme.h"
#include "game/missions/IPhaseConfig.h"
#include "game/units/AnimatorEventName.h"
#include "game/units/AnimatorTriggerInfo.h"

namespace rooftop {

struct ActiveSkillModel;

// How the hero learns to swing: he plays a long animation, and its clip tells when the player has to hold his button and when
// to let go of it. Times are real seconds. Panels, buttons and the like are found by the tags that stand here.
struct WebIntroTutorialConfig
{
	AnimatorTriggerInfo TutorialAnimation;
	float TimeFreezeDuration = 0;
	float TimeUnfreezeDuration = 0;
	AnimatorEventName StartHoldTutorialEvent;
	AnimatorEventName StartReleaseTutorialEvent;
	std::string ButtonAction;
	std::string HoldPanelName;
	std::string ReleasePanelName;
	std::string HighlightName;             // lights up in both lessons
	std::string ButtonAnimationTargetName; // is seen until he holds the button
	std::string ButtonName;                // plays the clip below
	std::string AnimationClipName;
	bool HideInputButtons = false;         // if false, the buttons are seen but don't answer
	bool ApplyFirstBlockingTutorialDuration = false; // how slow time gets follows from the settings,
	bool ApplySecondBlockingTutorialDuration = false; // or else it nearly stops
	List<std::string> EnabledSkills = Empty; // buttons that answer all the same
	std::shared_ptr<const ActiveSkillModel> JumpSkill; // with which the hero flies on
	MusicTheme MusicThemeOnComplete{};

	DESCRIBED(WebIntroTutorialConfig)
};

struct WebIntroTutorialPhaseConfig : IPhaseConfig
{
	Owned<WebIntroTutorialConfig> WebIntro;

	std::shared_ptr<IPhase> CreatePhase(Container& services) const override;

	DESCRIBED(WebIntroTutorialPhaseConfig)
};

void AddWebIntro(const Owned<WebIntroTutorialConfig>& authored, PhaseConfigs& phases);

} // namespace rooftop
