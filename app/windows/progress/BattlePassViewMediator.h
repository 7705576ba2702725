#pragma once

#include "app/windows/PausingWindowMediator.h"
#include "ui/progress/BattlePassScreenModel.h"

namespace rooftop {

class BattlePass;
class CashFlight;
class IAnalytics;
class IAssetDatabase;
class IBattlePassProvider;
class IBattlePassSequenceConfiguration;
class IBattlePassSequenceService;
class ICharacterSkinConfiguration;
class IContentItemViewModelFactory;
class IInAppPurchaseConfiguration;
class IInventoryDecorator;
class IOfferConfiguration;
class IPopupProvider;
class IUINavigator;
class RewardCollector;
struct BattlePassRewardInfo;
struct InputLocker;

// The battle pass: how far the player has come, and the rewards that he collects by a tap.
class BattlePassViewMediator final : public PausingWindowMediator<BattlePassScreenModel>
{
public:
	BattlePassViewMediator(IWindowModelsFactory& windows, IViewNavigationTrackingService& tracking, IPauseService& pause,
		IUINavigator& navigator, IPopupProvider& popups, const IBattlePassProvider& battlePass,
		const IBattlePassSequenceService& sequences, const IBattlePassSequenceConfiguration& configuration,
		const IOfferConfiguration& offers, const IInAppPurchaseConfiguration& purchases,
		const ICharacterSkinConfiguration& skins, const IContentItemViewModelFactory& items, const IAssetDatabase& assets,
		RewardCollector& rewards, CashFlight& cash, IInventoryDecorator& shownCash, InputLocker& input,
		IAnalytics& analytics);

protected:
	void OnShow() override;
	void OnHide() override;

private:
	using Reward = BattlePassScreenElementBaseModel;

	void ShowForTheFirstTime(BattlePass& pass);
	void Refresh();
	template<class Cell>
	void FillRow(Collection<std::shared_ptr<Cell>>& row, const BattlePassSequenceId& sequence, int level);
	template<class Cell>
	std::shared_ptr<Cell> MakeCell(const BattlePassSequenceId& sequence, int level);
	void Hear(Reward& cell);
	void Hear(BattlePassScreenBottomElementModel& cell);
	void Fill(Reward& cell, const BattlePassRewardInfo& reward, int level) const;
	void FillMarks(int count, int level);

	void ObtainReward(const Reward& cell);
	void OfferPremium(const Reward& cell);
	void CollectCash(int amount, bool isAddVisible);

	IUINavigator& _navigator;
	IPopupProvider& _popups;
	const IBattlePassProvider& _battlePass;
	const IBattlePassSequenceService& _sequences;
	const IBattlePassSequenceConfiguration& _configuration;
	const IOfferConfiguration& _offers;
	const IInAppPurchaseConfiguration& _purchases;
	const ICharacterSkinConfiguration& _skins;
	const IContentItemViewModelFactory& _items;
	const IAssetDatabase& _assets;
	RewardCollector& _rewards;
	CashFlight& _cash;
	IInventoryDecorator& _shownCash;
	InputLocker& _input;
	IAnalytics& _analytics;
	std::vector<Subscription> _listeners;
};

} // namespace rooftop
