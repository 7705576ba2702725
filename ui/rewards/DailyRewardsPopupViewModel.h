/*
 * Holds the data and commands of the reward calendar, as a popup with a nested list of days. Names
 * in SHOWN_WITH match the view's members, and a pair gives the view's name second where the two
 * differ. Fields left out of it are not pushed to the view, which reads them when it needs them.
 */
#pragma once

#include "base/ids/DailyRewardSequenceId.h"
#include "base/ids/LocalizationId.h"
#include "base/ids/SpriteAssetId.h"
#include "base/maths/Color.h"
#include "base/time/Duration.h"
#include "ui/core/ComponentViewModelBase.h"
#include "ui/core/PopupViewModelBase.h"

namespace rooftop {

class SceneObject;
struct VideoClip;

enum class DailyRewardState
{
	// The view ignores this value.
	None = 0,
	AvailableForCollect = 1,
	// Counts as the current day too, like AvailableForCollect: its clip may play, and the tip with
	// the time left is visible.
	AvailableNextDay = 2,
	UnavailableForCollect = 3,
	Collected = 4,
};

enum class OpeningReasonType
{
	Auto = 0,
	Manual = 1,
};

// The reward of one day.
struct DailyRewardViewModel : ComponentViewModelBase
{
	Ref<SceneObject> Transform; // set by the view
	// Only as fresh as the last UpdateTimer, which the view runs before each reading.
	Duration TimeLeft;
	Property<DailyRewardState> RewardState;
	Property<SpriteAssetId> RewardBg;
	Property<SpriteAssetId> RewardImage;
	Property<int> RewardAmount; // 0 isn't shown
	Property<int> Day;
	Property<LocalizationId> RewardLabel;
	Property<bool> IsHighlighted;
	Property<SpriteAssetId> HighlightedBorder;
	// Read when RewardState becomes AvailableForCollect, so set it first.
	bool IsFreeLabelActive = false;
	Property<bool> IsHeroLabelActive;
	// Must be set before RewardState too, since the player is shown only if there is a clip by
	// then.
	std::shared_ptr<const VideoClip> SkillPreviewVideoClip;
	// Passes the day itself, so that one handler can serve all the cells.
	NotifyCommand<DailyRewardViewModel&> ObtainReward;
	ActionCommand StartTimer;
	ActionCommand TryPlayClip;
	NotifyCommand<DailyRewardViewModel&> UpdateTimer; // the view is about to read `TimeLeft`

	SHOWN_WITH(ComponentViewModelBase, RewardState, RewardBg, RewardImage, Day, RewardLabel, (IsHighlighted, HighlightWrapper),
		HighlightedBorder, (IsHeroLabelActive, HeroLabel), StartTimer, TryPlayClip)
};

struct DailyRewardsViewModel : ComponentViewModelBase
{
	Collection<std::shared_ptr<DailyRewardViewModel>> Items;

	SHOWN_WITH(ComponentViewModelBase, Items)
};

// The calendar of rewards.
struct DailyRewardsPopupViewModel : PopupViewModelBase
{
	OpeningReasonType OpeningReason = OpeningReasonType::Auto;
	ActionCommand Close;
	ActionCommand ClaimReward;
	DailyRewardsViewModel RewardsViewModel;
	Property<DailyRewardSequenceId> SelectedDailyRewardSet; // set before it is shown
	Property<SpriteAssetId> BackgroundSprite;
	Property<Color> RewardWrapperColor;
	Property<bool> IsCollectButtonActive;
	Property<SpriteAssetId> ButtonSprite;

	SHOWN_WITH(PopupViewModelBase, (BackgroundSprite, BackgroundImage), RewardWrapperColor, IsCollectButtonActive,
		(ButtonSprite, ButtonImage))
};

} // namespace rooftop
