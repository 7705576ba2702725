/*
 * Holds the state of the gadget screens as nested models. The tab's model owns the details and
 * upgrade models by value and shares the family models, which in turn hold the buttons of their
 * gadgets. Properties carry values to the views, and commands carry requests such as equipping or
 * upgrading a gadget.
 */
#pragma once

#include "base/ids/GadgetFamilyId.h"
#include "base/ids/GadgetId.h"
#include "ui/core/ScreenViewModelBase.h"
#include "ui/heroes/SkillTreeViewModel.h"

namespace rooftop {

struct DotProgressViewModel : ComponentViewModelBase
{
	Property<int> MaxValue;
	Property<int> CurrentValue;

	SHOWN_WITH(ComponentViewModelBase, MaxValue, CurrentValue)
};

struct GadgetSelectButtonViewModel : ComponentViewModelBase
{
	Property<rooftop::GadgetId> GadgetId; // missing in the empty slot
	Property<GadgetFamilyId> GadgetFamily;
	Property<SpriteAssetId> Icon;
	Property<bool> IsSelected;
	DotProgressViewModel UpgradeProgress;
	Property<Ref<SceneObject>> ViewObject; // set by the view
	NotifyCommand<rooftop::GadgetId, GadgetFamilyId> Select;

	// A pair joins a property to a view member of another name: IsSelected drives the view's
	// SelectedImages.
	SHOWN_WITH(ComponentViewModelBase, Icon, (IsSelected, SelectedImages))
};

// The gadgets of one family.
struct GadgetFamilySelectViewModel : ScreenViewModelBase
{
	Collection<std::shared_ptr<GadgetSelectButtonViewModel>> Gadgets;
	NotifyCommand<GadgetId> TrySetAsFirstGadget;
	rooftop::GadgetFamilyId GadgetFamilyId; // set by the view

	SHOWN_WITH(ScreenViewModelBase, Gadgets, TrySetAsFirstGadget)
};

// The gadget that the player looks at.
struct GadgetDetailsViewModel : SkillPanelViewModel
{
	// A plain field, not a Property, so changing it alone notifies nobody.
	rooftop::GadgetId GadgetId;
	Property<bool> IsGadgetEquip;
	DotProgressViewModel UpgradeProgress;
	NotifyCommand<rooftop::GadgetId> Equip;
	NotifyCommand<rooftop::GadgetId> Unequip;
	NotifyCommand<rooftop::GadgetId> Upgrade;

	SHOWN_WITH(SkillPanelViewModel, IsGadgetEquip)
};

struct GadgetUpgradeViewModel : ScreenViewModelBase
{
	rooftop::SkillTreeViewModel SkillTreeViewModel;
};

struct GadgetSelectViewModel : ScreenViewModelBase
{
	// Entry i belongs to row i of the view. The view clears and refills the list on each bind, so
	// a pointer kept from before is no longer the model shown.
	std::vector<std::shared_ptr<rooftop::GadgetFamilySelectViewModel>> GadgetFamilySelectViewModel; // set by the view
	rooftop::GadgetDetailsViewModel GadgetDetailsViewModel;
	rooftop::GadgetUpgradeViewModel GadgetUpgradeViewModel;
};

} // namespace rooftop
