#pragma once

#include "app/windows/WindowMediator.h"
#include "game/signals/ISignalObservable.h"
#include "ui/heroes/SkillsScreenViewModel.h"

namespace rooftop {

class Character;
class IAssetDatabase;
class ICharacterProvider;
class IHeroesSquadService;
class IViewCharacterSelectionProvider;
class IVisualNotificationsService;
class WaysToHeroes;
struct HealthBarSettings;

// The row of heroes on their screen: first those whom the player has, then the others, each with the way to get him.
class CharacterSelectViewMediator final : public WindowMediator<CharacterSelectViewModel>
{
public:
	CharacterSelectViewMediator(IWindowModelsFactory& windows, IViewCharacterSelectionProvider& selection,
		const ICharacterProvider& heroes, const IHeroesSquadService& squad, const WaysToHeroes& ways,
		IVisualNotificationsService& badges, const IAssetDatabase& assets, ISignalObservable& signals,
		const HealthBarSettings& healthBars);

protected:
	void OnShow() override;

private:
	using Button = std::shared_ptr<CharacterSelectButtonViewModel>;

	void ClearIfLendingChanged();
	void Refresh();
	void ShowOwned(const Character& hero, int place);
	void ShowToWin(const Character& hero, int place, const std::vector<CharacterId>& rewards);

	Button FindOrAdd(const Character& hero);
	void FollowBadges(const Button& button);

	IViewCharacterSelectionProvider& _selection;
	const ICharacterProvider& _heroes;
	const IHeroesSquadService& _squad;
	const WaysToHeroes& _ways;
	IVisualNotificationsService& _badges;
	const IAssetDatabase& _assets;
	ISignalObservable& _signals;
	const HealthBarSettings& _healthBars;
	bool _hadLentHero = false; // when the row was filled last
	std::vector<Subscription> _buttons; // what listens for them, as long as they are there
};

} // namespace rooftop
