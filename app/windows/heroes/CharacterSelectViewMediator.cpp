/*
 * Fills the row of hero buttons and keeps it right while the screen is open. OnShow empties the
 * row if a lent hero has come or gone, then Refresh walks through the owned heroes and after them
 * the others, handing out places from one counter. ShowOwned and ShowToWin set what differs
 * between the two, and both get their button from FindOrAdd. Buttons are used again from one
 * showing to the next, so their subscriptions stay in _buttons until the row is emptied.
 */
#include "app/windows/heroes/CharacterSelectViewMediator.h"

#include "app/windows/heroes/WaysToHeroes.h"
#include "base/events/SignalBus.h"
#include "game/core/IAssetDatabase.h"
#include "game/core/TryTo.h"
#include "game/units/HealthBarSettings.h"
#include "metagame/rules/heroes/Character.h"
#include "metagame/rules/heroes/CharacterSignals.h"
#include "metagame/rules/heroes/ICharacterProvider.h"
#include "metagame/rules/heroes/IHeroSquadMember.h"
#include "metagame/rules/heroes/IHeroesSquadService.h"
#include "ui/badges/IVisualNotificationsService.h"
#include "ui/badges/VisualNotificationsList.h"
#include "ui/heroes/IViewCharacterSelectionProvider.h"

#include <algorithm>

namespace rooftop {

// The member pointer picks the hero row out of the whole skills screen, so Window is only that
// part here.
CharacterSelectViewMediator::CharacterSelectViewMediator(IWindowModelsFactory& windows,
	IViewCharacterSelectionProvider& selection, const ICharacterProvider& heroes, const IHeroesSquadService& squad,
	const WaysToHeroes& ways, IVisualNotificationsService& badges, const IAssetDatabase& assets,
	ISignalObservable& signals, const HealthBarSettings& healthBars)
	: WindowMediator(windows, &SkillsScreenViewModel::CharacterSelectViewModel), _selection(selection), _heroes(heroes),
	  _squad(squad), _ways(ways), _badges(badges), _assets(assets), _signals(signals), _healthBars(healthBars)
{
}

void CharacterSelectViewMediator::OnShow()
{
	// The row is refreshed before the selection changes, so that the new hero already has his
	// button when he is selected.
	WhileShown(_signals.Subscribe<CharacterObtainedSignal>([this](const CharacterObtainedSignal& signal) {
		TryTo("show a new hero", [&] {
			Refresh();
			_selection.ForceSelectCharacter(signal.CharacterId);
		});
	}));
	// Has to come before Refresh, which adds and updates buttons but doesn't take one away.
	// Otherwise heroes who no longer belong in the row would stay in it.
	ClearIfLendingChanged();
	Refresh();
}

void CharacterSelectViewMediator::ClearIfLendingChanged()
{
	const bool hasLentHero = _squad.HasTemporaryCharacter();
	// Stores the new state and compares it with the old in one step. On a first showing without a
	// lent hero both are false, and there is nothing to clear.
	if (std::exchange(_hadLentHero, hasLentHero) == hasLentHero)
		return;
	// The badge callbacks hold their buttons by shared pointer, so the subscriptions must go too
	// for the buttons to be freed.
	_buttons.clear();
	// Taken from the end, so no remaining button has to move up.
	while (!Window.Characters.IsEmpty())
		Window.Characters.RemoveAt(Window.Characters.Count() - 1);
}

void CharacterSelectViewMediator::Refresh()
{
	// Runs on from the owned heroes to the others, so places don't clash between the two groups.
	int place = 0;
	const auto owned = _heroes.GetObtained();
	auto isInSquad = [this](const Character& hero) {
		return std::ranges::any_of(_squad.Members(), [&](const auto& member) { return member->CharacterId() == hero.Id(); });
	};
	// While a hero is lent, only owned heroes in the squad are shown, and the rest use up no
	// place. If A, B and C are owned and only B is in the squad, B gets place 0.
	for (const std::shared_ptr<Character>& hero : owned)
		if (!_squad.HasTemporaryCharacter() || isInSquad(*hero))
			ShowOwned(*hero, place++);
	// With a lent hero the row ends here: no heroes to win, and the locked slot isn't moved.
	if (_squad.HasTemporaryCharacter())
		return;

	// A copy, so that striking out the owned heroes leaves the provider's own list as it is. They
	// are matched by id, not by pointer.
	auto others = _heroes.GetAll();
	std::erase_if(others, [&](const std::shared_ptr<Character>& hero) {
		return std::ranges::find(owned, hero->Id(), &Character::Id) != owned.end();
	});
	// The rewards are gathered once for the whole loop, and not at all if the player has everyone.
	// The place rises for a hidden hero too: after three owned heroes, if the second of three
	// others is hidden, the shown ones get 3 and 5.
	if (!others.empty())
		for (const std::vector<CharacterId> rewards = _ways.HeroesInRewards(); const auto& hero : others)
			ShowToWin(*hero, place++, rewards);
	// Comes after the buttons have been added, or those added later would stand behind the locked
	// slot.
	Window.SetLockedCharacterSlotButtonAsLastSibling.Execute();
}

void CharacterSelectViewMediator::ShowOwned(const Character& hero, int place)
{
	const Button button = FindOrAdd(hero);
	button->HealthBarConfiguration.Set(_healthBars.Character);
	// Only squad members have a health to read. For another hero the button keeps the value it
	// has, and the type below is chosen from that.
	for (const auto& member : _squad.Members())
		if (member->CharacterId() == hero.Id())
			button->Health.Set(member->HealthNormalized().Value());
	// Must follow the loop, as it reads the health set there: 0.4 gives Obtain, 0 gives Dead.
	button->ButtonType.Set(
		button->Health.Value() > 0 ? CharacterSelectButtonType::Obtain : CharacterSelectButtonType::Dead);
	button->CharacterSlotIndex.Set(place);
}

// A hero of a progression that hasn't begun yet stays hidden, but keeps his place.
void CharacterSelectViewMediator::ShowToWin(const Character& hero, int place, const std::vector<CharacterId>& rewards)
{
	const std::optional<CharacterSelectButtonType> way = _ways.Find(hero.Id(), rewards);
	if (!way)
		return;
	const Button button = FindOrAdd(hero);
	button->ButtonType.Set(*way);
	button->CharacterSlotIndex.Set(place);
}

CharacterSelectViewMediator::Button CharacterSelectViewMediator::FindOrAdd(const Character& hero)
{
	// Looked up by hero id, so refreshing again doesn't give a hero a second button.
	const auto found = std::ranges::find_if(Window.Characters,
		[&](const Button& button) { return button->CharacterId.Value() == hero.Id(); });
	const Button button = found != Window.Characters.end() ? *found : std::make_shared<CharacterSelectButtonViewModel>();
	// These two can change while the button exists, so they are set for found and new buttons
	// alike. What follows the early return is set once, when the button is made.
	button->IsObtained.Set(hero.IsObtained());
	button->IsSelected.Set(hero.Id() == _selection.SelectedCharacterId());
	// Going on with a found button would subscribe to it again and add it to the row twice.
	if (found != Window.Characters.end())
		return button;
	// The id has to be set before FollowBadges, which reads it from the button. The button joins
	// the row last, when it is filled in.
	button->CharacterId.Set(hero.Id());
	button->Icon.Set(_assets.GetSprite(hero.CharactersListIconId()));
	_buttons.push_back(button->Select.Subscribe([this](const CharacterId& id) { _selection.SelectCharacter(id); }));
	FollowBadges(button);
	Window.Characters.Add(button);
	return button;
}

void CharacterSelectViewMediator::FollowBadges(const Button& button)
{
	using List = VisualNotificationsList;
	const CharacterId id = button->CharacterId.Value();
	// Pointers to the badge service's own properties, kept by the callbacks below. The service
	// must keep those properties in place while the subscriptions live.
	const std::array<const Property<int>*, 3> amounts = {&_badges.GetAmount(List::SkillsOf(id)),
		&_badges.GetAmount(List::GadgetsOf(id)), &_badges.GetAmount(List::SkinsOf(id))};
	auto isWaiting = [](const Property<int>* amount) { return amount->Value() > 0; };
	for (const Property<int>* amount : amounts)
		_buttons.push_back(amount->Subscribe([button, amounts, isWaiting] {
			// A change in one amount looks at the three of them again. If skills go from 1 to 0
			// while skins are at 1, the mark stays; it goes only when none is above 0.
			button->HasUpgrades.Set(std::ranges::any_of(amounts, isWaiting));
		}));
}

} // namespace rooftop
