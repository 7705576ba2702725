#pragma once

#include "base/ids/DistrictId.h"
#include "base/ids/LocalizationId.h"
#include "base/ids/SpriteAssetId.h"
#include "ui/core/ScreenViewModelBase.h"
#include "ui/progress/DistrictProgressionRewardViewType.h"

#include <string>

namespace rooftop {

class DistrictProgressionSkillRewardView;
struct VideoClip;

// A new level of a district or of the battle pass, and what it brings.
struct DistrictProgressionLevelUpViewModel : ScreenViewModelBase
{
	rooftop::DistrictId DistrictId; // missing for the battle pass
	Property<SpriteAssetId> DistrictIcon;
	Property<SpriteAssetId> LevelBg;
	Property<LocalizationId> LevelUpKey;
	Property<std::string> LevelText;
	Property<LocalizationId> TitleText;
	Property<std::string> CashAmount;
	Property<SpriteAssetId> IconImage;
	Property<SpriteAssetId> VideoPreview;
	Property<std::shared_ptr<const rooftop::VideoClip>> VideoClip;
	Property<DistrictProgressionRewardViewType> Type;
	Property<SpriteAssetId> SkinImage;
	Collection<std::shared_ptr<const rooftop::VideoClip>> HeroVideoClips;
	Collection<Ref<DistrictProgressionSkillRewardView>> SkillSlots; // set by the view; to be filled, or hidden
	ActionCommand Close;

	SHOWN_WITH(ScreenViewModelBase, DistrictIcon, LevelBg, (LevelUpKey, LevelUpText), (LevelText, LevelNumber), TitleText,
		CashAmount, IconImage, VideoPreview, VideoClip, Type, SkinImage)
};

} // namespace rooftop
