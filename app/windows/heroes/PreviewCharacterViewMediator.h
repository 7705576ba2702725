#pragma once

#include "app/windows/WindowMediator.h"
#include "ui/heroes/SkillsScreenViewModel.h"

namespace rooftop {

class CharacterUnlockBoost;
class HeroLooks;
class IAssetDatabase;
class IBattlePassSequenceService;
class ICharacterProvider;
class ICharacterUnlockProvider;
class ICharacterUpgradeService;
class IContentClaimController;
class IDistrictProgressionProvider;
class IDistrictProgressionService;
class IGameFeaturesConfiguration;
class IHeroBoxService;
class IUINavigator;
class IUnitStand;
class IViewCharacterSelectionProvider;
class IWindowProvider;
class RewardedAdProcessingUiWrapper;

// Shows the selected hero, and how to win him whom the player lacks.
class PreviewCharacterViewMediator final : public WindowMediator<PreviewCharacterViewModel>
{
public:
	PreviewCharacterViewMediator(IWindowModelsFactory& windows, IViewNavigationTrackingService& tracking,
		IViewCharacterSelectionProvider& selection, const ICharacterProvider& heroes, ICharacterUpgradeService& upgrades,
		HeroLooks& looks, IUnitStand& stand, const IAssetDatabase& assets, IWindowProvider& windowProvider,
		const IDistrictProgressionProvider& progressions, const IDistrictProgressionService& districtRewards,
		const IBattlePassSequenceService& battlePassRewards, IUINavigator& navigator,
		const ICharacterUnlockProvider& unlocks, RewardedAdProcessingUiWrapper& ads, CharacterUnlockBoost& boost,
		IHeroBoxService& boxes, IContentClaimController& claims, const IGameFeaturesConfiguration& features);

protected:
	void OnShow() override;
	void OnHide() override;
	void Answer(const CompleteAction& done) override;

private:
	void Select(const CharacterId& hero);
	void ShowHero(const CharacterId& hero);
	void ShowInfo(const CharacterId& hero);

	void ShowParts(const CharacterId& hero);
	void ShowDistrictLevel(const CharacterId& hero);
	void ShowBattlePassLevel(const CharacterId& hero);

	void MakeVisible(bool isVisible);
	void WatchAd();
	void OnAdWatched(const CharacterId& hero);
	void ShowTimeToNextAd(const CharacterId& hero);
	Flow<> CountDown(CharacterId hero);

	void OpenProgression();
	void ShowHeroBox();

	std::shared_ptr<SkillsScreenViewModel> _screen;
	IViewCharacterSelectionProvider& _selection;
	const ICharacterProvider& _heroes;
	HeroLooks& _looks;
	IUnitStand& _stand;
	const IAssetDatabase& _assets;
	IWindowProvider& _windows;
	const IDistrictProgressionProvider& _progressions;
	const IDistrictProgressionService& _districtRewards;
	const IBattlePassSequenceService& _battlePassRewards;
	IUINavigator& _navigator;
	const ICharacterUnlockProvider& _unlocks;
	RewardedAdProcessingUiWrapper& _ads;
	CharacterUnlockBoost& _boost;
	IHeroBoxService& _boxes;
	IContentClaimController& _claims;
	const IGameFeaturesConfiguration& _features;

	CharacterId _current;  // of whom the window tells
	CharacterId _unlocked; // by an ad just now: his figure rises to 100 before he shows
	std::vector<Subscription> _listeners;
	Flows _countdown;
};

} // namespace rooftop
