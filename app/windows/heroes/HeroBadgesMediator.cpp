/*
 * Keeps the marks on the skills, gadgets and skins tabs, and the resource counter, in step with
 * the selected hero while the screen is shown. Each selection replaces the badge subscriptions of
 * the hero before.
 */
#include "app/windows/heroes/HeroBadgesMediator.h"

#include "ui/badges/IVisualNotificationsService.h"
#include "ui/badges/VisualNotificationsList.h"
#include "ui/battle/cash/ResourcesPopupViewModel.h"
#include "ui/battle/talks/CharacterResourceConfig.h"
#include "ui/heroes/IViewCharacterSelectionProvider.h"

namespace rooftop {

HeroBadgesMediator::HeroBadgesMediator(IWindowModelsFactory& windows, IViewCharacterSelectionProvider& selection,
	IVisualNotificationsService& badges, const CharacterResourceConfig& resources)
	: WindowPart(windows), _selection(selection), _badges(badges), _resources(resources),
	  _counter(windows.Build<ResourcesPopupViewModel>(true))
{
}

void HeroBadgesMediator::AfterShow()
{
	WhileShown(_selection.CharacterSelected.Subscribe([this](const CharacterId& hero) { ShowHero(hero); }));
	// The subscription above serves later selections; this call shows the one already made.
	ShowHero(_selection.SelectedCharacterId());
}

void HeroBadgesMediator::ShowHero(const CharacterId& hero)
{
	// The previous hero's subscriptions must go first, or his amounts would go on switching the
	// same three tabs.
	_heroBadges.clear();
	auto follow = [this](const std::string& key, TabType tab) {
		_heroBadges.push_back(
			_badges.GetAmount(key).Subscribe([this, tab](int amount) { Window.HasUpgrades.Execute(amount > 0, tab); }));
	};
	follow(VisualNotificationsList::SkillsOf(hero), TabType::Skills);
	follow(VisualNotificationsList::GadgetsOf(hero), TabType::Gadgets);
	follow(VisualNotificationsList::SkinsOf(hero), TabType::Skins);
	_counter->SetCounterTo.Execute(_resources.GetResource(hero));
}

} // namespace rooftop
