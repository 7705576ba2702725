#pragma once

#include "ui/core/View.h"
#include "ui/core/ViewList.h"
#include "ui/heroes/GadgetSelectViewModel.h"
#include "ui/heroes/SkillComboView.h"

namespace rooftop {

class DotProgressView;
class Film;
class Image;

class GadgetDetailsView : public View<GadgetDetailsView, GadgetDetailsViewModel>
{
public:
	Ref<Image> SkillIcon;
	Ref<LocalizedLabel> Name;
	Ref<LocalizedLabel> Description;
	Ref<Button> EquipButton;
	Ref<Button> UnequipButton;
	Ref<Button> UpgradeButton;
	Ref<Film> VideoPreview;
	Ref<Image> ImagePreview;
	ViewList<SkillComboView> Combos;
	Ref<DotProgressView> UpgradeProgress;

	void SetSkillDescription(const LocalizationId& description);
	void SetSkillPreviewImage(const SpriteAssetId& image);
	void SetIsGadgetEquip(bool isEquipped);

	DESCRIBED(GadgetDetailsView)

protected:
	void OnBind() override;

private:
	void OnClickTell(Button& button, NotifyCommand<GadgetId>& command);
};

} // namespace rooftop
