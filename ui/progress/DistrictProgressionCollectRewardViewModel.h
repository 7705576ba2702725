#pragma once

#include "base/ids/LocalizationId.h"
#include "base/ids/SpriteAssetId.h"
#include "ui/core/PopupViewModelBase.h"
#include "ui/heroes/SkillComboViewModel.h"
#include "ui/progress/DistrictProgressionRewardViewType.h"
#include "ui/widgets/ProcessingButtonViewModel.h"

#include <string>
#include <vector>

namespace rooftop {

struct VideoClip;

// A reward of a district or of the battle pass that the player has just collected, and the way to the next one.
struct DistrictProgressionCollectRewardViewModel : PopupViewModelBase
{
	int RewardLevel = 0;                    // of the next reward; -1 where there is none
	Property<DistrictProgressionRewardViewType> Type;
	Property<std::string> Id;               // of the hero, skill, gadget or skin
	Property<SpriteAssetId> DistrictIcon;
	Property<SpriteAssetId> TitleImage;
	Property<LocalizationId> TitleText;
	Property<std::string> CashAmount;
	Property<SpriteAssetId> IconImage;
	Property<SpriteAssetId> VideoPreview;
	Property<std::shared_ptr<const rooftop::VideoClip>> VideoClip;
	Collection<std::shared_ptr<const rooftop::VideoClip>> HeroVideoClips;
	Property<std::vector<std::shared_ptr<SkillComboViewModel>>> ComboViewModels;
	Property<SpriteAssetId> SkillSprite;
	Property<LocalizationId> SkillDescription;
	Property<SpriteAssetId> SkinImage;
	Property<bool> IsNextRewardAds;
	Property<bool> IsExitButtonEnabled;
	ProcessingButtonViewModel WatchAdButton;
	ActionCommand Equip;
	ActionCommand TryGet;                   // the next reward
	ActionCommand Close;

	SHOWN_WITH(PopupViewModelBase, Type, DistrictIcon, TitleImage, TitleText, CashAmount, IconImage, VideoPreview, VideoClip,
		(ComboViewModels, Combos), SkillSprite, SkillDescription, SkinImage, (IsNextRewardAds, NextButtonAdsIcon),
		(IsExitButtonEnabled, ExitButton))
};

} // namespace rooftop
