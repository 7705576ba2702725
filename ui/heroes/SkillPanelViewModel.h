#pragma once

#include "base/ids/LocalizationId.h"
#include "base/ids/SpriteAssetId.h"
#include "ui/heroes/SkillComboViewModel.h"

#include <vector>

namespace rooftop {

struct VideoClip;

// What the panels of skills and of gadgets have in common: what the skill or gadget does, and how it is used.
struct SkillPanelViewModel : ComponentViewModelBase
{
	Property<LocalizationId> SkillName;
	Property<SpriteAssetId> SkillIcon;
	Property<LocalizationId> SkillDescription;
	Property<SpriteAssetId> SkillPreviewImage;
	Property<std::shared_ptr<const VideoClip>> SkillPreviewVideoClip;
	Property<std::vector<std::shared_ptr<SkillComboViewModel>>> ComboViewModels;

	SHOWN_WITH(ComponentViewModelBase, (SkillName, Name), SkillIcon, SkillDescription, SkillPreviewImage,
		(SkillPreviewVideoClip, VideoPreview), (ComboViewModels, Combos))
};

} // namespace rooftop
