/*
 * Declares a window mediator that serves GadgetSelectViewModel, with its own work behind two
 * overrides, OnShow and Answer. The services come in through the constructor and are held by
 * reference, so they must outlive the mediator, while the screen model and the hero are held by
 * shared pointer.
 */
#pragma once

#include "app/windows/WindowMediator.h"
#include "ui/heroes/SkillsScreenViewModel.h"

namespace rooftop {

// Forward declarations are enough here, since the header holds these types only by reference or
// shared pointer; the code that calls them needs the full headers.
class Character;
class Gadget;
class IAnalytics;
class IAssetDatabase;
class ICharacterProvider;
class IGadgetProvider;
class IGadgetService;
class IGadgetSkillConfiguration;
class ISkillProvider;
class IViewCharacterSelectionProvider;
class IViewGadgetSelectionProvider;

// The gadgets of the selected hero, a row for each family: he carries one of each, which stands first.
class GadgetSelectViewMediator final : public WindowMediator<GadgetSelectViewModel>
{
public:
	GadgetSelectViewMediator(IWindowModelsFactory& windows, IViewGadgetSelectionProvider& selection,
		const IViewCharacterSelectionProvider& heroSelection, const IGadgetProvider& gadgets,
		const ICharacterProvider& heroes, IGadgetService& gadgetService, const IAssetDatabase& assets,
		const IGadgetSkillConfiguration& configuration, const ISkillProvider& skills, IAnalytics& analytics);

protected:
	void OnShow() override;
	void Answer(const CompleteAction& done) override; // its tab shows it

private:
	using Family = std::shared_ptr<GadgetFamilySelectViewModel>;
	using Button = std::shared_ptr<GadgetSelectButtonViewModel>;

	void ShowHero(const CharacterId& hero);
	void Clear();
	void Refresh();
	void RefreshEmptySlot(GadgetFamilySelectViewModel& family);
	Button Find(const GadgetFamilySelectViewModel& family, const GadgetId& gadget) const;
	Button Add(GadgetFamilySelectViewModel& family, const GadgetId& gadget);
	// Const, so it can write to the progress model it is given but can't reassign the mediator's
	// own members.
	void ShowProgress(DotProgressViewModel& progress, const Gadget& gadget) const;

	void ShowDetails(const GadgetId& gadget);
	void Equip(const GadgetId& gadget);
	void Unequip(const GadgetId& gadget);
	void OpenUpgrades();
	void OnUpgradesClosed();

	std::shared_ptr<SkillsScreenViewModel> _screen;
	IViewGadgetSelectionProvider& _selection;
	const IViewCharacterSelectionProvider& _heroSelection;
	const IGadgetProvider& _gadgets;
	const ICharacterProvider& _heroes;
	IGadgetService& _gadgetService;
	const IAssetDatabase& _assets;
	const IGadgetSkillConfiguration& _configuration;
	const ISkillProvider& _skills;
	IAnalytics& _analytics;
	// Null until a hero is assigned, and kept alive by this pointer afterwards.
	std::shared_ptr<Character> _hero;
	// Holds subscriptions, not the button models themselves: those are the shared Button pointers.
	std::vector<Subscription> _buttons;
};

} // namespace rooftop
