/*
 * Declares the widgets that a panel of a skill or gadget fills from `SkillPanelViewModel`.
 */
#pragma once

#include "engine/canvas/Image.h"
#include "engine/canvas/LocalizedLabel.h"
#include "ui/core/ViewBase.h"
#include "ui/core/ViewList.h"
#include "ui/heroes/SkillComboView.h"
#include "ui/widgets/Film.h"

namespace rooftop {

class SkillPanelView : public ViewBase
{
public:
	Ref<Image> SkillIcon;
	Ref<LocalizedLabel> Name;
	Ref<LocalizedLabel> Description;
	Ref<Film> VideoPreview;
	Ref<Image> ImagePreview;
	ViewList<SkillComboView> Combos;

	// The view model pairs these two properties with no field, so they need setters.
	void SetSkillDescription(const LocalizationId& description);
	void SetSkillPreviewImage(const SpriteAssetId& image);

	DESCRIBED(SkillPanelView)
};

} // namespace rooftop
