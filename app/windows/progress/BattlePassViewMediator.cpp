#include "app/windows/progress/BattlePassViewMediator.h"

#include "app/windows/OpenShop.h"
#include "app/windows/rewards/CashFlight.h"
#include "app/windows/rewards/RewardCollector.h"
#include "app/windows/shop/PriceTexts.h"
#include "game/analytics/IAnalytics.h"
#include "game/core/IAssetDatabase.h"
#include "game/core/TryTo.h"
#include "game/flow/IContentItemViewModelFactory.h"
#include "game/interactions/IInventoryDecorator.h"
#include "metagame/config/battlepass/IBattlePassSequenceConfiguration.h"
#include "metagame/config/shop/IOfferConfiguration.h"
#include "metagame/config/skins/ICharacterSkinConfiguration.h"
#include "metagame/contents/CharacterContent.h"
#include "metagame/contents/CharacterSkinContent.h"
#include "metagame/contents/ContentItem.h"
#include "metagame/rules/battlepass/BattlePass.h"
#include "metagame/rules/battlepass/BattlePassSequence.h"
#include "metagame/rules/battlepass/IBattlePassProvider.h"
#include "metagame/rules/battlepass/IBattlePassSequenceService.h"
#include "ui/core/InputLocker.h"
#include "ui/navigation/IUINavigator.h"
#include "ui/widgets/ContentItemViewModel.h"

namespace rooftop {

BattlePassViewMediator::BattlePassViewMediator(IWindowModelsFactory& windows, IViewNavigationTrackingService& tracking,
	IPauseService& pause, IUINavigator& navigator, IPopupProvider& popups, const IBattlePassProvider& battlePass,
	const IBattlePassSequenceService& sequences, const IBattlePassSequenceConfiguration& configuration,
	const IOfferConfiguration& offers, const IInAppPurchaseConfiguration& purchases,
	const ICharacterSkinConfiguration& skins, const IContentItemViewModelFactory& items, const IAssetDatabase& assets,
	RewardCollector& rewards, CashFlight& cash, IInventoryDecorator& shownCash, InputLocker& input, IAnalytics& analytics)
	: PausingWindowMediator("BattlePassViewMediator", windows, tracking, pause), _navigator(navigator), _popups(popups),
	  _battlePass(battlePass), _sequences(sequences), _configuration(configuration), _offers(offers),
	  _purchases(purchases), _skins(skins), _items(items), _assets(assets), _rewards(rewards), _cash(cash),
	  _shownCash(shownCash), _input(input), _analytics(analytics)
{
	_listeners.push_back(Window.CollectCash.Subscribe( // also from the screens that its rewards lead to
		[this](int amount, bool isAddVisible) { CollectCash(amount, isAddVisible); }));
}

void BattlePassViewMediator::OnShow()
{
	PausingWindowMediator::OnShow();
	WhileShown(Window.Close.Subscribe([this] { _navigator.Back(); }));
	WhileShown(Window.ForceRefreshRewards.Subscribe([this] { Refresh(); }));
	Refresh();
	PriceTexts(_offers.GetPrice(_configuration.OfferId()), _purchases).ShowIn(Window);
	BattlePass pass = _battlePass.Get();
	if (!pass.ProgressionScreenShown())
		ShowForTheFirstTime(pass);
	CollectCash(Window.CashCount, false); // of rewards that led him elsewhere
	_analytics.ProgressionScreenOpened("BattlePass");
}

void BattlePassViewMediator::OnHide()
{
	PausingWindowMediator::OnHide();
	_input.Unlock();
	_cash.LeaveCounter();
}

void BattlePassViewMediator::ShowForTheFirstTime(BattlePass& pass)
{
	pass.ShowProgressionScreen();
	_input.LockFor([this] { Window.FirstShow.Execute(Window.TopElements.Count(), [this] { _input.Unlock(); }); });
}

void BattlePassViewMediator::Refresh()
{
	const BattlePass pass = _battlePass.Get();
	const ProgressionLevelInfo level = pass.LevelInfo();
	Window.IsPremiumActivated.Set(pass.IsPremiumActivated());
	Window.SetExperience.Execute(level.Level, level.ExperienceInLevel, level.ExperienceForNextLevel, level.IsMaxLevel);
	Window.MiddleSliderValue.Set(_configuration.GetSliderValue(level.Level));
	FillRow(Window.TopElements, BattlePassSequenceId::Free, level.Level);
	FillMarks(Window.TopElements.Count(), level.Level);
	FillRow(Window.BottomElements, BattlePassSequenceId::Premium, level.Level);
	Window.SnapToCurrentElement.Execute(pass.FindMinimumRewardLevel());
}

template<class Cell>
void BattlePassViewMediator::FillRow(Collection<std::shared_ptr<Cell>>& row, const BattlePassSequenceId& sequence, int level)
{
	for (const BattlePassRewardInfo& reward : _sequences.GetRewards(sequence))
	{
		if (row.Count() < reward.Level)
			row.Add(MakeCell<Cell>(sequence, reward.Level));
		Cell& cell = *row[reward.Level - 1];
		if constexpr (requires { cell.IsLocked; })
			cell.IsLocked.SetAndTell(!Window.IsPremiumActivated.Value());
		TryTo("show a reward of the battle pass", [&] { Fill(cell, reward, level); }); // and the others all the same
	}
}

template<class Cell>
std::shared_ptr<Cell> BattlePassViewMediator::MakeCell(const BattlePassSequenceId& sequence, int level)
{
	auto cell = std::make_shared<Cell>();
	cell->SequenceId = sequence;
	cell->Level = level;
	Hear(*cell);
	return cell;
}

void BattlePassViewMediator::Hear(Reward& cell)
{
	_listeners.push_back(cell.ObtainReward.Subscribe([this](const Reward& tapped) { ObtainReward(tapped); }));
	_listeners.push_back(cell.TapOnUnavailableForCollectSlotReaction.Subscribe([this](const Reward& tapped) {
		_analytics.ProgressionCardPressed(tapped.Level, tapped.SequenceId == BattlePassSequenceId::Premium);
	}));
}

void BattlePassViewMediator::Hear(BattlePassScreenBottomElementModel& cell)
{
	Hear(static_cast<Reward&>(cell));
	_listeners.push_back(cell.TapWithoutPremiumReaction.Subscribe([this](const Reward& tapped) { OfferPremium(tapped); }));
}

void BattlePassViewMediator::Fill(Reward& cell, const BattlePassRewardInfo& reward, int level) const
{
	const auto item = _items.CreateItemViewModel(*reward.RewardContent);
	const IContent& content = *reward.RewardContent->Content;
	const auto* skin = dynamic_cast<const CharacterSkinContent*>(&content);
	cell.State.SetAndTell(reward.IsCollected ? BattlePassElementState::Collected
		: level < reward.Level ? BattlePassElementState::UnavailableForCollect : BattlePassElementState::AvailableForCollect);
	cell.RewardBg.Set(_assets.GetSprite(reward.BackgroundAssetId));
	cell.RewardImage.Set(skin ? _assets.GetSprite(_skins.GetBattlePassRewardIconId(skin->CharacterSkinId))
		: item->IconSprite.Value());
	cell.RewardScale.Set(reward.IconScale);
	cell.RewardAmount.Set(item->Amount.Value());
	cell.RewardLabel.Set(reward.LocalizedRewardLabelKey);
	cell.IsHeroLabelActive.Set(dynamic_cast<const CharacterContent*>(&content));
}

void BattlePassViewMediator::FillMarks(int count, int level)
{
	while (Window.MiddleElements.Count() < count)
	{
		auto mark = std::make_shared<BattlePassScreenMiddleElementModel>();
		mark->Level.Set(Window.MiddleElements.Count() + 1);
		Window.MiddleElements.Add(std::move(mark));
	}
	for (const auto& mark : Window.MiddleElements)
		mark->IsComplete.Set(level >= mark->Level.Value());
}

void BattlePassViewMediator::ObtainReward(const Reward& cell)
{
	if (!_battlePass.Get().GetSequence(cell.SequenceId).CanCollectReward(cell.Level))
		return;
	Window.SequenceId = cell.SequenceId;
	if (_rewards.Collect(cell.SequenceId, cell.Level).Cash > 0)
		_shownCash.Reset(); // it doesn't fly from here
	Refresh();
}

void BattlePassViewMediator::OfferPremium(const Reward& cell)
{
	_analytics.ProgressionCardPressed(cell.Level, true);
	OpenShop(_popups, ShopCategoryName::SpecialOffer);
}

void BattlePassViewMediator::CollectCash(int amount, bool isAddVisible)
{
	Window.CashCount = 0;
	_cash.FlyWithCounter(amount, isAddVisible);
}

} // namespace rooftop
