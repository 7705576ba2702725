#pragma once

#include "app/windows/WindowMediator.h"
#include "ui/heroes/SkillsScreenViewModel.h"

namespace rooftop {

class Character;
class HeroLooks;
class IAnalytics;
class IAssetDatabase;
class ICharacterProvider;
class ICharacterSkinService;
class ICharacterSkinSetProvider;
class ICharacterSkinUnlocker;
class ICharacterSkinUnlockerSetProvider;
class IGameFeaturesConfiguration;
class IPopupProvider;
class IShopProductConfiguration;
class IUnitStand;
class IViewCharacterSelectionProvider;
class RewardedAdProcessingUiWrapper;
struct ICharacterSkinInfo;

// The skins of the selected hero. Each cell says how he gets that one, and a tap gets it or leads there.
class SkinsScreenViewMediator final : public WindowMediator<SkinsSelectViewModel>
{
public:
	SkinsScreenViewMediator(IWindowModelsFactory& windows, IViewNavigationTrackingService& tracking,
		const ICharacterProvider& heroes, IViewCharacterSelectionProvider& selection, const IAssetDatabase& assets,
		ICharacterSkinService& skins, const ICharacterSkinUnlockerSetProvider& unlockers, IPopupProvider& popups,
		RewardedAdProcessingUiWrapper& ads, IUnitStand& stand, HeroLooks& looks, const IShopProductConfiguration& shop,
		const ICharacterSkinSetProvider& skinSet, const IGameFeaturesConfiguration& features, IAnalytics& analytics);

protected:
	void OnShow() override;
	void OnHide() override;
	void Answer(const CompleteAction& done) override; // its tab shows it

private:
	void ShowHero(const CharacterId& hero);
	void Refresh(const CharacterSkinId& active);
	void Refresh(const ICharacterSkinInfo& skin, const CharacterSkinId& active);
	SkinCellViewModel& FindOrAdd(const CharacterSkinId& skin);

	CharacterSkinCellType ShowWayToGet(SkinCellViewModel& cell, const ICharacterSkinInfo& skin) const;
	CharacterSkinCellType ShowPrice(SkinCellViewModel& cell, const ICharacterSkinInfo& skin) const;

	void TryGetSkin(SkinCellViewModel& cell);
	void OnGoalTipClick(const CharacterSkinId& skin);
	void OpenWhereItIs(const CharacterSkinId& skin);
	void SelectSkin(const CharacterSkinId& skin);
	void TryObtainAndSelect(const CharacterSkinId& skin);
	void WatchAd(SkinCellViewModel& cell);

	std::shared_ptr<SkillsScreenViewModel> _screen;
	const ICharacterProvider& _heroes;
	IViewCharacterSelectionProvider& _selection;
	const IAssetDatabase& _assets;
	ICharacterSkinService& _skins;
	const ICharacterSkinUnlockerSetProvider& _unlockers;
	IPopupProvider& _popups;
	RewardedAdProcessingUiWrapper& _ads;
	IUnitStand& _stand;
	HeroLooks& _looks;
	const IShopProductConfiguration& _shop;
	const ICharacterSkinSetProvider& _skinSet;
	const IGameFeaturesConfiguration& _features;
	IAnalytics& _analytics;
	std::shared_ptr<Character> _hero;
	Subscription _rotate;
};

} // namespace rooftop
