/*
 * Declares the mediator of the skins tab, a part with its own view model inside the heroes window.
 * The base calls the three overrides, and the rest is reached from them, from the selection or
 * from listeners on the cells, which hold a pointer to this object.
 */
#pragma once

#include "app/windows/WindowMediator.h"
#include "ui/heroes/SkillsScreenViewModel.h"

namespace rooftop {

class Character;
class HeroLooks;
class IAnalytics;
class ICharacterProvider;
class ICharacterSkinService;
class IPopupProvider;
class IUnitStand;
class IViewCharacterSelectionProvider;
class RewardedAdProcessingUiWrapper;
class SkinCells;
class SkinGuide;

// The skins of the selected hero. Each cell says how he gets that one, and a tap gets it or leads there.
class SkinsScreenViewMediator final : public WindowMediator<SkinsSelectViewModel>
{
public:
	SkinsScreenViewMediator(IWindowModelsFactory& windows, const ICharacterProvider& heroes,
		IViewCharacterSelectionProvider& selection, const SkinCells& cells, SkinGuide& guide,
		ICharacterSkinService& skins, IPopupProvider& popups, RewardedAdProcessingUiWrapper& ads, IUnitStand& stand,
		HeroLooks& looks, IAnalytics& analytics);

protected:
	void OnShow() override;
	void OnHide() override;
	void Answer(const CompleteAction& done) override; // its tab shows it

private:
	void ShowHero(const CharacterId& hero);
	std::shared_ptr<Character> Hero() const; // whose skins are shown
	// Updates cells in place; ShowHero is the one to start a new list.
	void Refresh(const CharacterSkinId& active);
	void TryGetSkin(SkinCellViewModel& cell);
	void OnGoalTipClick(const CharacterSkinId& skin);
	void SelectSkin(const CharacterSkinId& skin);
	// Shared by taps on free or paid skins and by the end of an ad.
	void TryObtainAndSelect(const CharacterSkinId& skin);
	void WatchAd(SkinCellViewModel& cell);

	// The view model of the whole window, kept for its Back command, which the tab's own model
	// isn't asked for.
	std::shared_ptr<SkillsScreenViewModel> _screen;
	const ICharacterProvider& _heroes;
	IViewCharacterSelectionProvider& _selection;
	const SkinCells& _cells;
	SkinGuide& _guide;
	ICharacterSkinService& _skins;
	IPopupProvider& _popups;
	RewardedAdProcessingUiWrapper& _ads;
	IUnitStand& _stand;
	HeroLooks& _looks;
	IAnalytics& _analytics;
	// Declared last, so it ends before the references that its handler uses.
	Subscription _rotate;
};

} // namespace rooftop
