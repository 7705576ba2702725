#pragma once

#include "app/windows/PausingWindowMediator.h"
#include "studio/routines/CoroutineContainer.h"
#include "ui/progress/DistrictProgressionViewModel.h"

#include <deque>

namespace rooftop {

class CashFlight;
class DistrictProgression;
class DistrictRewards;
class IAnalytics;
class IAssetDatabase;
class IDistrictProgressionProvider;
class IDistrictProgressionService;
class IGameFeaturesConfiguration;
class ITutorialService;
class IUINavigator;
class IUnitStand;
class RewardCollector;
class RewardedAdProcessingUiWrapper;
struct InputLocker;

// The progress in the districts, one at a time, and the rewards that the player collects by a tap or for an ad.
class DistrictProgressionViewMediator final : public PausingWindowMediator<DistrictProgressionViewModel>
{
public:
	DistrictProgressionViewMediator(IWindowModelsFactory& windows, IViewNavigationTrackingService& tracking,
		IPauseService& pause, IUINavigator& navigator, const IDistrictProgressionProvider& progressions,
		IDistrictProgressionService& districts, const IGameFeaturesConfiguration& features, ITutorialService& tutorials,
		const IAssetDatabase& assets, DistrictRewards& track, IUnitStand& heroStand, RewardCollector& rewards,
		CashFlight& cash, RewardedAdProcessingUiWrapper& ads, InputLocker& input, IAnalytics& analytics);

protected:
	void OnShow() override;
	void OnHide() override;

private:
	using Tab = DistrictProgressionHeaderButtonViewModel;
	using Cell = DistrictProgressionBaseRewardViewModel;

	void HearTab(Tab& tab);
	void FindBigHeroes(); // which the row may pin beside it
	void ShowForTheFirstTime();
	void SwitchTo(const DistrictId& district); // a tab was tapped
	void ShowDistrict();
	void Refresh();
	void RefreshTabsAndRewards();
	void RefreshTabs();
	int FindRewardToShow(const DistrictProgression& progression) const;

	void TryGetReward(const Cell& cell);
	void CollectReward(const DistrictId& district, int level, bool isAdWatched);
	void CollectCash(int amount, bool isAddVisible);

	void StartBlinking();
	Flow<> Blink();
	void BlinkNext();
	void PlayUnlockAnimation(const DistrictId& district);
	Flow<> PlayWhenShown(DistrictId district);

	IUINavigator& _navigator;
	const IDistrictProgressionProvider& _progressions;
	IDistrictProgressionService& _districts;
	const IGameFeaturesConfiguration& _features;
	ITutorialService& _tutorials;
	const IAssetDatabase& _assets;
	DistrictRewards& _track;
	IUnitStand& _heroStand;
	RewardCollector& _rewards;
	CashFlight& _cash;
	RewardedAdProcessingUiWrapper& _ads;
	InputLocker& _input;
	IAnalytics& _analytics;
	std::vector<Subscription> _listeners;
	std::deque<std::shared_ptr<Cell>> _toBlink;
	CoroutineContainer _blinking;
	CoroutineContainer _unlocking;
};

} // namespace rooftop
