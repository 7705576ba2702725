#pragma once

#include "base/ids/SpriteAssetId.h"
#include "base/maths/Color.h"
#include "ui/core/PopupViewModelBase.h"

#include <vector>

namespace rooftop {

// What a finished mission of the arena brought.
struct ArenaMissionCompleteProgressPopupViewModel : PopupViewModelBase
{
	int ArenaMissionsProgressBarCount = 0;
	Property<int> RewardAmount;
	Property<int> MissionCountText; // finished missions
	Property<SpriteAssetId> RewardSprite;
	ActionCommand ShowRewardMode;
	ActionCommand ShowVictoryMode;
	ActionCommand FillProgress;
	ActionCommand FillProgressCompleted;
	ActionCommand ShowNotification;
	ActionCommand HideNotification;
	Property<float> FillDuration;   // seconds
	Property<Color> ArenaColor;
	Property<Color> HeroBackgroundColor;
	Property<Color> BackgroundColor;

	// For each reward of the arena, the lowest level first.
	std::vector<int> HeroLevelsRequired;
	std::vector<SpriteAssetId> HeroSprites;

	SHOWN_WITH(PopupViewModelBase, (RewardAmount, RewardLabel), MissionCountText, (RewardSprite, RewardImage), ShowRewardMode,
		ShowVictoryMode, FillProgress, HideNotification, ArenaColor, (HeroBackgroundColor, HeroBackground), BackgroundColor)
};

} // namespace rooftop
