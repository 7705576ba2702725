#include "ui/heroes/GadgetDetailsView.h"

#include "engine/canvas/Image.h"
#include "engine/canvas/LocalizedLabel.h"
#include "engine/scene/SceneObject.h"
#include "ui/heroes/DotProgressView.h"
#include "ui/widgets/Film.h"

namespace rooftop {

DESCRIBE_DERIVED(GadgetDetailsView, ViewBase, SkillIcon, Name, Description, EquipButton, UnequipButton, UpgradeButton,
	VideoPreview, ImagePreview, Combos, UpgradeProgress)

void GadgetDetailsView::OnBind()
{
	GadgetDetailsViewModel& details = *ViewModel();
	BindChild(*UpgradeProgress, details.UpgradeProgress);
	OnClickTell(*EquipButton, details.Equip);
	OnClickTell(*UnequipButton, details.Unequip);
	OnClickTell(*UpgradeButton, details.Upgrade);
}

void GadgetDetailsView::OnClickTell(Button& button, NotifyCommand<GadgetId>& command)
{
	OnClick(button, [this, &command] { command.Execute(ViewModel()->GadgetId); });
}

void GadgetDetailsView::SetSkillDescription(const LocalizationId& description)
{
	Description->Object().SetActive(!description.IsMissingOrEmpty());
	if (!description.IsMissingOrEmpty())
		Description->SetTerm(description);
}

void GadgetDetailsView::SetSkillPreviewImage(const SpriteAssetId& image)
{
	ImagePreview->Object().SetActive(!image.IsMissingOrEmpty());
	ImagePreview->Sprite = image;
}

void GadgetDetailsView::SetIsGadgetEquip(bool isEquipped)
{
	UnequipButton->Object().SetActive(isEquipped);
	EquipButton->Object().SetActive(!isEquipped);
}

} // namespace rooftop
