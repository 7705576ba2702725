/*
 * Declares the mediator behind the hero preview, which joins three things: the window's model, the
 * stand with the figure, and the ways to win a hero. Select is the entry for a new hero, ShowHero
 * adds his figure, and ShowInfo alone redraws the window's data. The services are references and
 * must outlive it.
 */
#pragma once

#include "app/windows/WindowMediator.h"
#include "ui/heroes/SkillsScreenViewModel.h"

namespace rooftop {

class CharacterUnlockBoost;
class HeroHuntGuide;
class HeroLooks;
class IAssetDatabase;
class ICharacterProvider;
class ICharacterUpgradeService;
class IUnitStand;
class IViewCharacterSelectionProvider;
class PremiumPass;
class RewardedAdProcessingUiWrapper;
class SignalBus;
class WaysToHeroes;

// Shows the selected hero, and how to win him whom the player lacks.
class PreviewCharacterViewMediator final : public WindowMediator<PreviewCharacterViewModel>
{
public:
	PreviewCharacterViewMediator(IWindowModelsFactory& windows, IViewCharacterSelectionProvider& selection,
		const ICharacterProvider& heroes, ICharacterUpgradeService& upgrades, const WaysToHeroes& ways,
		HeroHuntGuide& guide, HeroLooks& looks, IUnitStand& stand, const IAssetDatabase& assets,
		RewardedAdProcessingUiWrapper& ads, CharacterUnlockBoost& boost, PremiumPass& premium, SignalBus& signals);

protected:
	void OnShow() override;
	void OnHide() override;
	void Answer(const CompleteAction& done) override;

private:
	void Select(const CharacterId& hero);
	void ShowHero(const CharacterId& hero);
	// Also makes this hero _current.
	void ShowInfo(const CharacterId& hero);

	void ShowParts(const CharacterId& hero);
	void ShowDistrictLevel(const CharacterId& hero);
	void ShowBattlePassLevel(const CharacterId& hero);

	void MakeVisible(bool isVisible);
	void WatchAd();
	void OnAdWatched(const CharacterId& hero);
	void ShowTimeToNextAd(const CharacterId& hero);
	// Takes the id by value: the coroutine goes on after its caller returns, and a reference could
	// dangle by the next second.
	Flow<> CountDown(CharacterId hero);

	// The whole screen, needed for the hero row's buttons and for the ad.
	std::shared_ptr<SkillsScreenViewModel> _screen;
	IViewCharacterSelectionProvider& _selection;
	const ICharacterProvider& _heroes;
	const WaysToHeroes& _ways;
	HeroLooks& _looks;
	IUnitStand& _stand;
	const IAssetDatabase& _assets;
	RewardedAdProcessingUiWrapper& _ads;
	CharacterUnlockBoost& _boost;
	PremiumPass& _premium;
	SignalBus& _signals;

	CharacterId _current;  // of whom the window tells
	CharacterId _unlocked; // by an ad just now: his figure rises to 100 before he shows
	std::vector<Subscription> _listeners;
	// Holds the running countdown so that it can be stopped.
	Flows _countdown;
};

} // namespace rooftop
