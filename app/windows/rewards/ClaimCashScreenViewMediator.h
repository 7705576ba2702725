#pragma once

#include "app/windows/WindowMediator.h"
#include "ui/rewards/ClaimCashScreenViewModel.h"

namespace rooftop {

class CashFlight;
class IPauseService;
class IUINavigator;

// From here the cash flies to the battle screen. Whoever shows this screen has filled it.
class ClaimCashScreenViewMediator final : public WindowMediator<ClaimCashScreenViewModel>
{
public:
	ClaimCashScreenViewMediator(IWindowModelsFactory& windows, IViewNavigationTrackingService& tracking,
		IUINavigator& navigator, IPauseService& pause, CashFlight& cash);

protected:
	void OnShow() override;
	void OnHide() override;

private:
	void Close();

	IUINavigator& _navigator;
	IPauseService& _pause;
	CashFlight& _cash;
	Subscription _close;
};

} // namespace rooftop
