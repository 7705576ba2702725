#include "app/windows/heroes/SkinsScreenViewMediator.h"

#include "app/windows/HeroLooks.h"
#include "app/windows/OpenShop.h"
#include "base/ClassName.h"
#include "base/Errors.h"
#include "base/text/Format.h"
#include "engine/scene/SceneObject.h"
#include "game/analytics/IAnalytics.h"
#include "game/analytics/RewardedAdProcessingUiWrapper.h"
#include "game/core/IAssetDatabase.h"
#include "game/units/IUnitStand.h"
#include "metagame/config/features/GameFeaturesConfig.h"
#include "metagame/config/features/IGameFeaturesConfiguration.h"
#include "metagame/config/shop/IShopProductConfiguration.h"
#include "metagame/info/IShopCategoryInfo.h"
#include "metagame/resources/AdToken.h"
#include "metagame/resources/Cash.h"
#include "metagame/resources/ResourcePrice.h"
#include "metagame/rules/heroes/Character.h"
#include "metagame/rules/heroes/ICharacterProvider.h"
#include "metagame/rules/skins/CharacterSkinSet.h"
#include "metagame/rules/skins/CharacterSkinUnlockerSet.h"
#include "metagame/rules/skins/CharacterSkinUnlockers.h"
#include "metagame/rules/skins/ICharacterSkinService.h"
#include "metagame/rules/skins/ICharacterSkinSetProvider.h"
#include "metagame/rules/skins/ICharacterSkinUnlockerSetProvider.h"
#include "metagame/rules/skins/IGoal.h"
#include "ui/heroes/IViewCharacterSelectionProvider.h"
#include "ui/rewards/DailyRewardsPopupViewModel.h"

#include <algorithm>

namespace rooftop {

SkinsScreenViewMediator::SkinsScreenViewMediator(IWindowModelsFactory& windows, IViewNavigationTrackingService& tracking,
	const ICharacterProvider& heroes, IViewCharacterSelectionProvider& selection, const IAssetDatabase& assets,
	ICharacterSkinService& skins, const ICharacterSkinUnlockerSetProvider& unlockers, IPopupProvider& popups,
	RewardedAdProcessingUiWrapper& ads, IUnitStand& stand, HeroLooks& looks, const IShopProductConfiguration& shop,
	const ICharacterSkinSetProvider& skinSet, const IGameFeaturesConfiguration& features, IAnalytics& analytics)
	: WindowMediator(windows, tracking, &SkillsScreenViewModel::SkinsSelectViewModel),
	  _screen(windows.Build<SkillsScreenViewModel>(true)), _heroes(heroes), _selection(selection), _assets(assets),
	  _skins(skins), _unlockers(unlockers), _popups(popups), _ads(ads), _stand(stand), _looks(looks), _shop(shop),
	  _skinSet(skinSet), _features(features), _analytics(analytics),
	  _rotate(Window.RotateCharacter.Subscribe([this](float angle) { _stand.RotateCharacter(angle); }))
{
}

void SkinsScreenViewMediator::OnShow()
{
	WhileShown(_selection.CharacterSelected.Subscribe([this](const CharacterId& hero) { ShowHero(hero); }));
	ShowHero(_selection.SelectedCharacterId());
}

void SkinsScreenViewMediator::OnHide()
{
	Window.Skins.clear();
	_ads.Dispose(true);
}

void SkinsScreenViewMediator::Answer(const CompleteAction& done)
{
	if (done)
		done();
}

// Those that he can have for nothing come first.
void SkinsScreenViewMediator::ShowHero(const CharacterId& hero)
{
	_hero = _heroes.Get(hero);
	Window.Skins.clear();
	Refresh(_hero->CurrentSkin());
	Window.Create.Execute();
	for (const auto& cell : Window.Skins)
		if (cell->CellType.Value() == CharacterSkinCellType::Get)
			if (const Ref<SceneObject>& view = cell->ViewObject.Value())
				view->SetSiblingIndex(0);
}

void SkinsScreenViewMediator::Refresh(const CharacterSkinId& active)
{
	const CharacterSkinSet skins = _skinSet.Get();
	for (const CharacterSkin* skin : skins.GetObtainedSkins(_hero->Id()))
		Refresh(*skin, active);
	for (const CharacterSkin* skin : skins.GetNotObtainedSkins(_hero->Id()))
		Refresh(*skin, active);
}

void SkinsScreenViewMediator::Refresh(const ICharacterSkinInfo& skin, const CharacterSkinId& active)
{
	if (!_features.Get().IsWeeklyDailyRewardsEnabled
		&& dynamic_cast<const CharacterSkinDailyRewardUnlocker*>(_unlockers.Get().FindUnlocker(skin.Id)))
		return;
	SkinCellViewModel& cell = FindOrAdd(skin.Id);
	cell.CellType.Set(ShowWayToGet(cell, skin));
	cell.IsSelected.Set(skin.Id == active);
}

SkinCellViewModel& SkinsScreenViewMediator::FindOrAdd(const CharacterSkinId& skin)
{
	for (const auto& cell : Window.Skins)
		if (cell->SkinId.Value() == skin)
			return *cell;
	SkinCellViewModel& cell = *Window.Skins.emplace_back(std::make_shared<SkinCellViewModel>());
	cell.SkinId.Set(skin);
	cell.TryGetSkin.AddListener<&SkinsScreenViewMediator::TryGetSkin>(this);
	cell.GoalTipClick.AddListener<&SkinsScreenViewMediator::OnGoalTipClick>(this);
	return cell;
}

CharacterSkinCellType SkinsScreenViewMediator::ShowWayToGet(SkinCellViewModel& cell, const ICharacterSkinInfo& skin) const
{
	using enum CharacterSkinCellType;
	auto showIcon = [&](CharacterSkinCellType type) {
		cell.Icon.Set(_assets.GetSprite(skin.IconId));
		return type;
	};
	auto showPriceOfGoal = [&] {
		const CharacterSkinCellType type = ShowPrice(cell, skin);
		cell.CanObtainSkinWithGoal.Set(type == Get);
		return type;
	};
	if (_skinSet.Get().HasSkin(skin.Id))
		return showIcon(Obtained);
	const CharacterSkinUnlockerSet unlockers = _unlockers.Get();
	const ICharacterSkinUnlocker* unlocker = unlockers.FindUnlocker(skin.Id);
	if (!unlocker)
		return ShowPrice(cell, skin);
	if (const auto* goal = dynamic_cast<const CharacterSkinGoalUnlocker*>(unlocker))
	{
		if (goal->CanUnlock())
			return showPriceOfGoal();
		cell.GoalText.Set(Format("{0}/{1}", goal->Goal().Current(), goal->Goal().Target()));
		cell.GoalIcon.Set(_assets.GetSprite(goal->Info().GoalIconId));
		cell.GoalCount = goal->Goal().Target();
		cell.GoalDescriptionKey.Set(goal->Info().GoalLocalizedDescriptionKey);
		return Goal;
	}
	if (const auto* reward = dynamic_cast<const CharacterSkinProgressionRewardUnlocker*>(unlocker))
	{
		if (reward->CanUnlock())
			return showPriceOfGoal();
		cell.GoalIcon.Set(_assets.GetSprite(reward->Info().NameIconId));
		cell.GoalTextKey.Set(reward->Info().LocalizedNameKey);
		cell.GoalDescriptionKey.Set(reward->Info().LocalizedDescriptionKey);
		return Goal;
	}
	if (dynamic_cast<const CharacterSkinShopUnlocker*>(unlocker))
		return showIcon(Shop);
	if (dynamic_cast<const CharacterSkinEventMissionUnlocker*>(unlocker))
		return showIcon(EventMission);
	if (dynamic_cast<const CharacterSkinDailyRewardUnlocker*>(unlocker))
		return DailyReward;
	throw NotImplementedException(Format("The skin unlocker of type {0} is not supported.", ClassName(typeid(*unlocker))));
}

CharacterSkinCellType SkinsScreenViewMediator::ShowPrice(SkinCellViewModel& cell, const ICharacterSkinInfo& skin) const
{
	const auto* price = dynamic_cast<const ResourcePrice*>(skin.Price.Get());
	if (price)
		cell.Icon.Set(_assets.GetSprite(skin.IconId));
	if (price && price->IsZero())
		return CharacterSkinCellType::Get;
	if (const Cash* cash = price ? price->FindResource<Cash>() : nullptr)
	{
		cell.CashPrice.Set(Format("{0}", cash->Amount.Value()));
		return CharacterSkinCellType::Cash;
	}
	if (price && price->HasResource<AdToken>())
		return CharacterSkinCellType::Ad;
	throw NotImplementedException("Not supported skin price.");
}

// A skin that he can't pay is marked all the same.
void SkinsScreenViewMediator::TryGetSkin(SkinCellViewModel& cell)
{
	using enum CharacterSkinCellType;
	const CharacterSkinId skin = cell.SkinId.Value();
	const CharacterSkinCellType type = cell.CellType.Value();
	switch (type)
	{
	case Obtained: SelectSkin(skin); break;
	case Get:
	case Cash: TryObtainAndSelect(skin); break;
	case Ad: WatchAd(cell); break;
	case Shop:
	case DailyReward: OpenWhereItIs(skin); break;
	case EventMission: return _screen->Back.Execute();
	case Goal: break;
	}
	const bool isTaken = type == Obtained || type == Get || type == Cash;
	Refresh(isTaken ? skin : _hero->CurrentSkin());
}

void SkinsScreenViewMediator::OnGoalTipClick(const CharacterSkinId& skin)
{
	_analytics.SkinScreenTappedEvent(_selection.SelectedCharacterId(), skin);
}

void SkinsScreenViewMediator::OpenWhereItIs(const CharacterSkinId& skin)
{
	const CharacterSkinUnlockerSet unlockers = _unlockers.Get();
	const ICharacterSkinUnlocker* unlocker = unlockers.FindUnlocker(skin);
	if (const auto* offer = dynamic_cast<const CharacterSkinShopUnlocker*>(unlocker))
		OpenShop(_popups, _shop.GetCategoryInfo(offer->Info().OfferId).CategoryName);
	if (const auto* day = dynamic_cast<const CharacterSkinDailyRewardUnlocker*>(unlocker))
	{
		const auto calendar = _popups.Get<DailyRewardsPopupViewModel>(true);
		calendar->SelectedDailyRewardSet.Set(day->Info().DailyRewardSequenceId);
		calendar->OpeningReason = OpeningReasonType::Manual;
		calendar->TryShow.Execute();
	}
}

void SkinsScreenViewMediator::SelectSkin(const CharacterSkinId& skin)
{
	if (_skins.CanSelectSkin(skin))
		_skins.SelectSkin(skin);
	_looks.Get(skin).StandOn(_stand);
	_analytics.SkinChangedEvent(_selection.SelectedCharacterId(), skin);
}

void SkinsScreenViewMediator::TryObtainAndSelect(const CharacterSkinId& skin)
{
	if (!_skins.CanObtainSkin(skin))
		return OpenShop(_popups);
	_skins.ObtainSkin(skin);
	SelectSkin(skin);
}

void SkinsScreenViewMediator::WatchAd(SkinCellViewModel& cell)
{
	if (!cell.WatchAdButton.IsProcessing.Value())
	{
		const auto owner = std::ranges::find(Window.Skins, &cell, &std::shared_ptr<SkinCellViewModel>::get);
		_ads.Initialize({*owner, &cell.WatchAdButton}, RewardedPlacementName::Skins,
			[this, skin = cell.SkinId.Value()](const std::string&) {
				TryObtainAndSelect(skin);
				Refresh(_hero->CurrentSkin());
			});
	}
	cell.WatchAdButton.Click.Execute();
}

} // namespace rooftop
