/*
 * Declares the mediator of the district screen, with the two things that it runs over time: the
 * row of blinking cells and the unlock animation of a tab. Each has its own coroutine container,
 * so one can be started without touching the other, and OnHide stops both.
 */
#pragma once

#include "app/windows/PausingWindowMediator.h"
#include "studio/routines/CoroutineContainer.h"
#include "ui/progress/DistrictProgressionViewModel.h"

#include <deque>

namespace rooftop {

class CashFlight;
class DistrictPage;
class DistrictRewards;
class FirstDistrictVisit;
class IDistrictProgressionProvider;
class IUINavigator;
class RewardCollector;
class RewardedAdProcessingUiWrapper;
struct InputLocker;

// The progress in the districts, one at a time, and the rewards that the player collects by a tap or for an ad.
class DistrictProgressionViewMediator final : public PausingWindowMediator<DistrictProgressionViewModel>
{
public:
	DistrictProgressionViewMediator(IWindowModelsFactory& windows, IViewNavigationTrackingService& tracking,
		IPauseService& pause, IUINavigator& navigator, const IDistrictProgressionProvider& progressions, DistrictPage& page,
		FirstDistrictVisit& firstVisit, DistrictRewards& track, RewardCollector& rewards, CashFlight& cash,
		RewardedAdProcessingUiWrapper& ads, InputLocker& input);

protected:
	void OnShow() override;
	void OnHide() override;

private:
	using Cell = DistrictProgressionBaseRewardViewModel;

	void SwitchTo(const DistrictId& district); // a tab was tapped
	void ShowDistrict();
	void Refresh();
	// The lighter refresh, used after a reward is collected or when the window asks for it.
	void RefreshTabsAndRewards();

	void TryGetReward(const Cell& cell);
	// Does nothing when the reward cannot be collected any more. The district is given explicitly
	// because it may differ from the selected one.
	void CollectReward(const DistrictId& district, int level, bool isAdWatched);
	void CollectCash(int amount, bool isAddVisible);

	void StartBlinking();
	Flow<> Blink();
	void BlinkNext();
	void PlayUnlockAnimation(const DistrictId& district);
	// The district is taken by value: a reference could dangle once the coroutine has waited and
	// its caller has returned.
	Flow<> PlayWhenShown(DistrictId district);

	IUINavigator& _navigator;
	const IDistrictProgressionProvider& _progressions;
	DistrictPage& _page;
	FirstDistrictVisit& _firstVisit;
	DistrictRewards& _track;
	RewardCollector& _rewards;
	CashFlight& _cash;
	RewardedAdProcessingUiWrapper& _ads;
	InputLocker& _input;
	std::vector<Subscription> _listeners;
	// Shared pointers keep the cells alive while they wait for their turn.
	std::deque<std::shared_ptr<Cell>> _toBlink;
	// Declared after the queue, so it is destroyed before the queue that Blink works on.
	CoroutineContainer _blinking;
	CoroutineContainer _unlocking;
};

} // namespace rooftop
