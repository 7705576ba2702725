#pragma once

#include "app/windows/WindowMediator.h"
#include "game/signals/ISignalObservable.h"
#include "ui/heroes/SkillsScreenViewModel.h"

namespace rooftop {

class Character;
class IAssetDatabase;
class IBattlePassProvider;
class IBattlePassSequenceService;
class ICharacterProvider;
class ICharacterUnlockProvider;
class IDistrictProgressionProvider;
class IDistrictProgressionService;
class IGameFeaturesConfiguration;
class IHeroBoxService;
class IHeroesSquadService;
class IViewCharacterSelectionProvider;
class IVisualNotificationsService;
struct HealthBarSettings;

// The row of heroes on their screen: first those whom the player has, then the others, each with the way to get him.
class CharacterSelectViewMediator final : public WindowMediator<CharacterSelectViewModel>
{
public:
	CharacterSelectViewMediator(IWindowModelsFactory& windows, IViewNavigationTrackingService& tracking,
		IViewCharacterSelectionProvider& selection, const ICharacterProvider& heroes, IVisualNotificationsService& badges,
		const IAssetDatabase& assets, const ICharacterUnlockProvider& unlocks,
		const IDistrictProgressionProvider& progressions, ISignalObservable& signals,
		const IDistrictProgressionService& districtRewards, const IBattlePassProvider& battlePass,
		const IBattlePassSequenceService& battlePassRewards, const IHeroBoxService& boxes, const IHeroesSquadService& squad,
		const HealthBarSettings& healthBars, const IGameFeaturesConfiguration& features);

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

	std::vector<CharacterId> HeroesInRewards() const;
	bool HasProgressed() const;

	IViewCharacterSelectionProvider& _selection;
	const ICharacterProvider& _heroes;
	IVisualNotificationsService& _badges;
	const IAssetDatabase& _assets;
	const ICharacterUnlockProvider& _unlocks;
	const IDistrictProgressionProvider& _progressions;
	ISignalObservable& _signals;
	const IDistrictProgressionService& _districtRewards;
	const IBattlePassProvider& _battlePass;
	const IBattlePassSequenceService& _battlePassRewards;
	const IHeroBoxService& _boxes;
	const IHeroesSquadService& _squad;
	const HealthBarSettings& _healthBars;
	const IGameFeaturesConfiguration& _features;
	bool _hadLentHero = false; // when the row was filled last
	std::vector<Subscription> _buttons; // what listens for them, as long as they are there
};

} // namespace rooftop
