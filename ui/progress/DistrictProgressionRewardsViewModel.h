#pragma once

#include "base/ids/LocalizationId.h"
#include "base/ids/SpriteAssetId.h"
#include "ui/core/ComponentViewModelBase.h"
#include "ui/core/WindowViewModelBase.h"
#include "ui/widgets/ProcessingButtonViewModel.h"

namespace rooftop {

struct Texture;

enum class DistrictProgressionRewardState
{
	None = 0,
	AvailableForCollect = 1,
	UnavailableForCollect = 2, // an earlier reward comes first
	Unavailable = 3,           // the district's level is too low
	Collected = 4,
};

// One reward of a district.
struct DistrictProgressionBaseRewardViewModel : ComponentViewModelBase
{
	Property<SpriteAssetId> RewardBg;
	Property<SpriteAssetId> RewardBorder;
	Property<SpriteAssetId> RewardGlow;
	NotifyCommand<SpriteAssetId, bool, bool> SetRewardImage; // is it a hero, is it a skin
	Property<SpriteAssetId> DisableBg;
	Property<SpriteAssetId> LockImage;
	Property<bool> HasAds;                // costs an ad; set before the state
	Property<int> RewardAmount;           // 0 isn't shown; set before the label
	Property<int> RewardLevel;
	Property<LocalizationId> RewardLabel;
	Property<float> RewardItemIconScale;
	Property<DistrictProgressionRewardState> RewardState;
	Property<bool> IsHighlighted;
	Property<Ref<SceneObject>> ViewObject; // set by the view
	NotifyCommand<DistrictProgressionBaseRewardViewModel&> TryGetReward;
	ProcessingButtonViewModel WatchAdButton;
	ActionCommand PlayBlinkAnimation;

	SHOWN_WITH(ComponentViewModelBase, RewardBg, RewardBorder, RewardGlow, SetRewardImage, DisableBg, LockImage, RewardLevel,
		RewardLabel, RewardItemIconScale, RewardState, PlayBlinkAnimation)
};

struct DistrictProgressionRewardViewModel : DistrictProgressionBaseRewardViewModel
{
};

// A big reward, perhaps with a live picture of its hero.
struct DistrictProgressionHighlightRewardViewModel : DistrictProgressionBaseRewardViewModel
{
	Property<bool> EnableHighlightType;
	Property<std::shared_ptr<const Texture>> RenderTexture;

	SHOWN_WITH(DistrictProgressionBaseRewardViewModel, EnableHighlightType, RenderTexture)
};

// The row of a district's rewards.
struct DistrictProgressionRewardsViewModel : ComponentViewModelBase
{
	Collection<std::shared_ptr<DistrictProgressionBaseRewardViewModel>> Items;
	NotifyCommand<int> SnapToCurrentElement;      // a level
	NotifyCommand<int, CompleteAction> FirstStart; // scrolls over so many rewards
	ActionCommand ResetSettings;                  // the rewards have changed: choose anew which one to pin
	int FirstBigLevel = 0;                        // the levels of the two big rewards that can be pinned
	int LastBigLevel = 0;                         // the same where there is only one

	SHOWN_WITH(ComponentViewModelBase, Items, SnapToCurrentElement, FirstStart, ResetSettings)
};

} // namespace rooftop
