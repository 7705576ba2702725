#pragma once

#include "app/windows/PausingWindowMediator.h"
#include "ui/rewards/ClaimCashScreenViewModel.h"

namespace rooftop {

class CashFlight;
class IUINavigator;

// From here the cash flies to the battle screen. Whoever shows this screen has filled it.
class ClaimCashScreenViewMediator final : public PausingWindowMediator<ClaimCashScreenViewModel>
{
public:
	ClaimCashScreenViewMediator(IWindowModelsFactory& windows, IViewNavigationTrackingService& tracking,
		IPauseService& pause, IUINavigator& navigator, CashFlight& cash)
		: PausingWindowMediator("ClaimCashScreenViewMediator"_window, windows, tracking, pause), _navigator(navigator),
		  _cash(cash) {}

protected:
	void OnShow() override;

private:
	void Close();

	IUINavigator& _navigator;
	CashFlight& _cash;
};

} // namespace rooftop
