/*
 * Declares the panel for one gadget, which adds equipping, unequipping and upgrading to the skill
 * panel it derives from.
 */
#pragma once

#include "ui/core/View.h"
#include "ui/heroes/GadgetSelectViewModel.h"
#include "ui/heroes/SkillPanelView.h"

namespace rooftop {

class DotProgressView;

class GadgetDetailsView : public View<GadgetDetailsView, GadgetDetailsViewModel, SkillPanelView>
{
public:
	Ref<Button> EquipButton;
	Ref<Button> UnequipButton;
	Ref<Button> UpgradeButton;
	Ref<DotProgressView> UpgradeProgress;

	void SetIsGadgetEquip(bool isEquipped);

	DESCRIBED(GadgetDetailsView)

protected:
	void OnBind() override;

private:
	// Shared by the three buttons, whose commands all take the gadget's id.
	void OnClickTell(Button& button, NotifyCommand<GadgetId>& command);
};

} // namespace rooftop
