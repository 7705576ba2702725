/*
 * Connects the buttons of the gadget panel with the commands of its view model and shows the
 * upgrade steps.
 */
#include "ui/heroes/GadgetDetailsView.h"

#include "engine/scene/SceneObject.h"
#include "ui/heroes/DotProgressView.h"

namespace rooftop {

DESCRIBE_DERIVED(GadgetDetailsView, SkillPanelView, EquipButton, UnequipButton, UpgradeButton, UpgradeProgress)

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
	// Reads the id at the click, so the panel can change its gadget without new bindings. The
	// command is held by reference and must live as long as the click binding.
	OnClick(button, [this, &command] { command.Execute(ViewModel()->GadgetId); });
}

void GadgetDetailsView::SetIsGadgetEquip(bool isEquipped)
{
	// Exactly one of the two buttons is active at a time.
	UnequipButton->Object().SetActive(isEquipped);
	EquipButton->Object().SetActive(!isEquipped);
}

} // namespace rooftop
