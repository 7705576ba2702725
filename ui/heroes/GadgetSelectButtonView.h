/*
 * Declares the button for one gadget slot: an icon, an upgrade progress and lists of scene objects
 * that are shown or hidden as groups. SetEquipped switches only the equipped backgrounds and
 * leaves the other lists as they are.
 */
#pragma once

#include "ui/core/View.h"
#include "ui/heroes/GadgetSelectViewModel.h"

namespace rooftop {

class DotProgressView;
class Image;

// The slot of a gadget, or an empty one.
class GadgetSelectButtonView : public View<GadgetSelectButtonView, GadgetSelectButtonViewModel>
{
public:
	Ref<Button> SelectButton;
	Ref<Image> Icon;
	List<Ref<SceneObject>> SelectedImages = Empty;
	List<Ref<SceneObject>> EmptyGadgetSlotImages = Empty;
	List<Ref<SceneObject>> EquippedGadgetSlotBackgroundImages = Empty;
	List<Ref<SceneObject>> GadgetSlotImages = Empty;
	Ref<DotProgressView> UpgradeProgress;

	void SetIcon(const SpriteAssetId& icon);
	void SetEquipped(bool isEquipped) { SetShown(EquippedGadgetSlotBackgroundImages, isEquipped); }

	DESCRIBED(GadgetSelectButtonView)

protected:
	void OnBind() override;
};

} // namespace rooftop
