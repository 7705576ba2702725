#pragma once

#include "base/ids/LocalizationId.h"
#include "base/ids/SkillId.h"
#include "base/ids/SpriteAssetId.h"
#include "ui/heroes/SkillComboViewModel.h"
#include "ui/widgets/ProcessingButtonViewModel.h"

#include <vector>

namespace rooftop {

class SkillView;
struct VideoClip;

enum class SkillUpgradeState
{
	Locked = 0,
	CanUpgrade = 1,
	MaxLevel = 2,
};

struct SkillIconViewModel : ComponentViewModelBase
{
	Property<SpriteAssetId> Icon;
	Property<SkillUpgradeState> SkillState;

	SHOWN_WITH(ComponentViewModelBase, (Icon, SkillIcon), SkillState)
};

// The skill that the player looks at.
struct SkillDetailsViewModel : ComponentViewModelBase
{
	Property<rooftop::SkillId> SkillId;
	Property<LocalizationId> SkillName;
	Property<SpriteAssetId> SkillIcon;
	Property<LocalizationId> SkillDescription;
	Property<int> Price; // 0 is free
	Property<SpriteAssetId> PriceIcon;
	Property<SpriteAssetId> SkillPreviewImage;
	Property<std::shared_ptr<const VideoClip>> SkillPreviewVideoClip;
	Property<SkillUpgradeState> SkillState;
	bool ObtainForAdEnabled = false;
	bool ObtainForPriceEnabled = false;
	ProcessingButtonViewModel AdsButton;
	ActionCommand AdsClick;
	Property<Ref<rooftop::SkillView>> SkillView;
	Property<std::vector<std::shared_ptr<SkillComboViewModel>>> ComboViewModels;
	NotifyCommand<rooftop::SkillId> TryObtainForPrice;
	NotifyCommand<rooftop::SkillId> ObtainAnimationFinished;
	ActionCommand PlayObtainAnimation;

	SHOWN_WITH(ComponentViewModelBase, (SkillName, Name), SkillIcon, SkillDescription, Price, PriceIcon, SkillPreviewImage,
		(SkillPreviewVideoClip, VideoPreview), SkillState, (ComboViewModels, Combos), PlayObtainAnimation)
};

} // namespace rooftop
