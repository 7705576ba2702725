/*
 * Shows one gadget slot, filled or empty, and reports clicks with the gadget's id and family, both
 * read at the click.
 */
#include "ui/heroes/GadgetSelectButtonView.h"

#include "engine/canvas/Image.h"
#include "engine/scene/SceneObject.h"
#include "ui/heroes/DotProgressView.h"

namespace rooftop {

DESCRIBE_DERIVED(GadgetSelectButtonView, ViewBase, SelectButton, Icon, SelectedImages, EmptyGadgetSlotImages,
	EquippedGadgetSlotBackgroundImages, GadgetSlotImages, UpgradeProgress)

void GadgetSelectButtonView::OnBind()
{
	GadgetSelectButtonViewModel& slot = *ViewModel();
	OnClick(*SelectButton, [&slot] { slot.Select.Execute(slot.GadgetId.Value(), slot.GadgetFamily.Value()); });
	BindChild(*UpgradeProgress, slot.UpgradeProgress);
	slot.ViewObject.Set(Object());
}

void GadgetSelectButtonView::SetIcon(const SpriteAssetId& icon)
{
	const bool isFilled = !icon.IsMissingOrEmpty();
	// An empty slot keeps its old sprite, which does no harm as the icon is hidden below.
	if (isFilled)
		Icon->Sprite = icon;
	// The icon alone decides the look: a missing or empty id shows the images of the empty slot
	// and hides the rest.
	SetShown(Icon, isFilled);
	SetShown(GadgetSlotImages, isFilled);
	SetShown(UpgradeProgress, isFilled);
	SetShown(EmptyGadgetSlotImages, !isFilled);
}

} // namespace rooftop
