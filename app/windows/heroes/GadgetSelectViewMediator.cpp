/*
 * Shows the selected hero's gadgets by family, with the details of the selected one, and carries
 * out equipping and opening upgrades. OnShow subscribes and then calls ShowHero, which sets _hero,
 * rebuilds the buttons and selects a gadget; the selection's GadgetSelected leads to ShowDetails.
 * Equip, Unequip and closing the upgrades end in the same pair, Refresh and then ShowDetails. Both
 * read _hero, so ShowHero has to come first.
 */
#include "app/windows/heroes/GadgetSelectViewMediator.h"

#include "app/windows/heroes/ShowSkill.h"
#include "game/analytics/IAnalytics.h"
#include "metagame/config/skills/IGadgetSkillConfiguration.h"
#include "metagame/rules/gadgets/Gadget.h"
#include "metagame/rules/gadgets/GadgetSet.h"
#include "metagame/rules/gadgets/IGadgetProvider.h"
#include "metagame/rules/gadgets/IGadgetService.h"
#include "metagame/rules/heroes/Character.h"
#include "metagame/rules/heroes/ICharacterProvider.h"
#include "metagame/rules/skills/ISkillProvider.h"
#include "ui/heroes/IViewCharacterSelectionProvider.h"
#include "ui/heroes/IViewGadgetSelectionProvider.h"

#include <algorithm>

namespace rooftop {

// Window is only the gadget part of the screen. The whole screen is kept as well, because the
// hero's preview lies outside that part.
GadgetSelectViewMediator::GadgetSelectViewMediator(IWindowModelsFactory& windows,
	IViewGadgetSelectionProvider& selection, const IViewCharacterSelectionProvider& heroSelection,
	const IGadgetProvider& gadgets, const ICharacterProvider& heroes, IGadgetService& gadgetService,
	const IAssetDatabase& assets, const IGadgetSkillConfiguration& configuration, const ISkillProvider& skills,
	IAnalytics& analytics)
	: WindowMediator(windows, &SkillsScreenViewModel::GadgetSelectViewModel),
	  _screen(windows.Build<SkillsScreenViewModel>(true)), _selection(selection), _heroSelection(heroSelection),
	  _gadgets(gadgets), _heroes(heroes), _gadgetService(gadgetService), _assets(assets), _configuration(configuration),
	  _skills(skills), _analytics(analytics)
{
}

void GadgetSelectViewMediator::OnShow()
{
	// Ties a subscription to the time that the window is shown, so opening it again doesn't answer
	// a command twice.
	auto hear = [this](auto& command, auto answer) { WhileShown(command.Subscribe(answer)); };
	GadgetDetailsViewModel& details = Window.GadgetDetailsViewModel;
	hear(details.Equip, [this](const GadgetId& gadget) { Equip(gadget); });
	hear(details.Unequip, [this](const GadgetId& gadget) { Unequip(gadget); });
	hear(details.Upgrade, [this] { OpenUpgrades(); });
	hear(Window.GadgetUpgradeViewModel.SkillTreeViewModel.HideSkillDetails, [this] { OnUpgradesClosed(); });
	hear(_selection.GadgetSelected, [this](const GadgetId& gadget) { ShowDetails(gadget); });
	hear(_heroSelection.CharacterSelected, [this](const CharacterId& hero) { ShowHero(hero); });
	// Comes after the subscriptions, because it selects a gadget and ShowDetails has to be
	// listening by then.
	ShowHero(_heroSelection.SelectedCharacterId());
}

void GadgetSelectViewMediator::Answer(const CompleteAction& done)
{
	// The action may be empty, and then there is nobody to answer.
	if (done)
		done();
}

void GadgetSelectViewMediator::ShowHero(const CharacterId& hero)
{
	// Set first, as Refresh and the line after it read the gadgets from _hero. The old buttons are
	// cleared in between, since Refresh wouldn't remove those of the previous hero.
	_hero = _heroes.Get(hero);
	Clear();
	Refresh();
	const std::vector<Gadget> equipped = _hero->GadgetSet().EquippedGadgets();
	// Starts at the first equipped gadget. With none equipped, a missing id is selected, for which
	// ShowDetails hides the details.
	_selection.SelectGadget(equipped.empty() ? GadgetId() : equipped.front().Id());
}

void GadgetSelectViewMediator::Clear()
{
	// Drops the buttons and what listens to them, but leaves the families, which belong to the
	// window.
	_buttons.clear();
	for (const Family& family : Window.GadgetFamilySelectViewModel)
		while (!family->Gadgets.IsEmpty())
			family->Gadgets.RemoveAt(family->Gadgets.Count() - 1);
}

void GadgetSelectViewMediator::Refresh()
{
	for (const Family& family : Window.GadgetFamilySelectViewModel)
	{
		for (const Gadget& gadget : _hero->GadgetSet().GetGadgetsByFamily(family->GadgetFamilyId))
		{
			// A button that is there already is used again, so after equipping or upgrading only
			// its progress changes.
			const Button found = Find(*family, gadget.Id());
			ShowProgress((found ? found : Add(*family, gadget.Id()))->UpgradeProgress, gadget);
		}
		// Done after the family's gadgets are in, because the empty slot is only added to a family
		// that has buttons.
		RefreshEmptySlot(*family);
	}
}

// The empty slot only stands there while nothing is equipped, and then it is the first.
void GadgetSelectViewMediator::RefreshEmptySlot(GadgetFamilySelectViewModel& family)
{
	const std::vector<Gadget> equipped = _hero->GadgetSet().EquippedGadgets();
	const auto first = std::ranges::find(equipped, family.GadgetFamilyId, &Gadget::FamilyId);
	// The empty slot is an ordinary button with a missing id, so the same search finds it.
	const Button empty = Find(family, {});
	if (first != equipped.end())
	{
		// Removed before the equipped gadget is moved to the front, so the slot no longer stands
		// among the buttons then.
		if (empty)
			family.Gadgets.Remove(empty);
		return family.TrySetAsFirstGadget.Execute(first->Id());
	}
	// A family without gadgets gets no empty slot, and one that has its slot gets no second.
	if (!empty && !family.Gadgets.IsEmpty())
		Add(family, {});
	family.TrySetAsFirstGadget.Execute({});
}

GadgetSelectViewMediator::Button GadgetSelectViewMediator::Find(const GadgetFamilySelectViewModel& family,
	const GadgetId& gadget) const
{
	const auto found = std::ranges::find_if(family.Gadgets,
		[&](const Button& button) { return button->GadgetId.Value() == gadget; });
	// Null if the family has no such button; Refresh and RefreshEmptySlot both rely on that to
	// decide whether to add one.
	return found == family.Gadgets.end() ? nullptr : *found;
}

GadgetSelectViewMediator::Button GadgetSelectViewMediator::Add(GadgetFamilySelectViewModel& family, const GadgetId& gadget)
{
	const Button button = std::make_shared<GadgetSelectButtonViewModel>();
	button->GadgetId.Set(gadget);
	button->GadgetFamily.Set(family.GadgetFamilyId);
	// The empty slot has no gadget to take a picture from, so its icon isn't set.
	if (!gadget.IsMissing())
		button->Icon.Set(_assets.GetSprite(SpriteAssetId(gadget)));
	button->IsSelected.Set(gadget == _selection.SelectedGadgetId());
	// Lives in _buttons until Clear. A click only changes the selection; the marks and details
	// follow from ShowDetails.
	_buttons.push_back(button->Select.Subscribe(
		[this](const GadgetId& id, const GadgetFamilyId&) { _selection.SelectGadget(id); }));
	family.Gadgets.Add(button);
	return button;
}

// Skills that a gadget has from the start don't count as upgrades.
void GadgetSelectViewMediator::ShowProgress(DotProgressViewModel& progress, const Gadget& gadget) const
{
	// Taken off both numbers. With 8 skills, 1 of them a default and 4 obtained, the dots show 3
	// of 7. The obtained skills must include the defaults, or the count would come out too low.
	const int fromTheStart = gadget.DefaultSkills().Count();
	progress.MaxValue.Set(_configuration.GetAllSkills(gadget.Id()).Count() - fromTheStart);
	progress.CurrentValue.Set(static_cast<int>(_skills.GetAllObtainedSkills(gadget.Id()).size()) - fromTheStart);
}

void GadgetSelectViewMediator::ShowDetails(const GadgetId& gadgetId)
{
	// Goes through the buttons of the whole window, so the mark leaves a gadget of another family
	// as well. A missing id marks the empty slots.
	for (const Family& family : Window.GadgetFamilySelectViewModel)
		for (const Button& button : family->Gadgets)
			button->IsSelected.Set(button->GadgetId.Value() == gadgetId);

	GadgetDetailsViewModel& details = Window.GadgetDetailsViewModel;
	// A missing id isn't looked up at all. It and an id that the provider doesn't find both end in
	// hidden details.
	const std::optional<Gadget> gadget = gadgetId.IsMissing() ? std::nullopt : _gadgets.Find(gadgetId);
	if (!gadget)
		return details.MakeInvisible.Execute();
	details.MakeVisible.Execute();
	details.GadgetId = gadgetId;
	// The gadget is described by its first default skill. It must have one that _skills knows, as
	// the result is dereferenced.
	ShowSkill(details, *_skills.Get(gadget->FirstDefaultSkill()), _assets);
	ShowProgress(details.UpgradeProgress, *gadget);
	details.IsGadgetEquip.Set(_hero->GadgetSet().IsGadgetEquipped(gadgetId));
}

void GadgetSelectViewMediator::Equip(const GadgetId& gadget)
{
	// The service changes first, so that Refresh and ShowDetails read the new equipment. Refresh
	// also moves this gadget to the front or takes the empty slot away.
	_gadgetService.ForceEquipGadget(gadget);
	Refresh();
	ShowDetails(gadget);
	_analytics.GadgetEquipped(_heroSelection.SelectedCharacterId(), gadget);
}

void GadgetSelectViewMediator::Unequip(const GadgetId& gadget)
{
	_gadgetService.UnequipGadget(gadget);
	// Brings the empty slot back if nothing else of the family is equipped. The gadget stays in
	// the details, now as one that can be equipped.
	Refresh();
	ShowDetails(gadget);
}

// Opens them at the skill that the player can buy now, or else at the first one that he lacks.
void GadgetSelectViewMediator::OpenUpgrades()
{
	// The tiers laid end to end, so the searches below go through them in order and take the
	// earliest match.
	std::vector<SkillViewModel*> nodes;
	for (const auto& tier : Window.GadgetUpgradeViewModel.SkillTreeViewModel.Skills)
		for (const auto& node : tier)
			nodes.push_back(node.get());
	// Without nodes there is nothing to open at, and the fallback to the front one below would
	// have no element.
	if (nodes.empty())
		return;
	auto node = std::ranges::find_if(nodes, [](const SkillViewModel* node) { return node->CanUpgradeSkill.Value(); });
	if (node == nodes.end())
		node = std::ranges::find_if(nodes, [](const SkillViewModel* node) { return !node->IsObtained.Value(); });
	// If A is obtained, B is not and C can be bought, C is shown. If none can be bought it is B,
	// and if the player has them all it is A.
	SkillViewModel& shown = node == nodes.end() ? *nodes.front() : **node;

	// Hides the hero's preview while the upgrades are open; OnUpgradesClosed brings it back.
	_screen->PreviewCharacterViewModel.MakeCharacterVisible.Execute(false);
	// The upgrades are opened by running the node's own Select command with its view.
	shown.Select.Execute(shown.View.Value());
	_analytics.GadgetUpgradeScreenOpened(_heroSelection.SelectedCharacterId(), _selection.SelectedGadgetId());
}

void GadgetSelectViewMediator::OnUpgradesClosed()
{
	_screen->PreviewCharacterViewModel.MakeCharacterVisible.Execute(true);
	// Skills may have been obtained in the meantime, so the dots on the buttons and in the details
	// are counted again.
	Refresh();
	ShowDetails(_selection.SelectedGadgetId());
}

} // namespace rooftop
