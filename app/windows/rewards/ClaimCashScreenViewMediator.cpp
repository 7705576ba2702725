/*
 * Closing opens the battle screen first and only then starts the flight, because Fly looks up its
 * anchors at the moment it is called.
 */
#include "app/windows/rewards/ClaimCashScreenViewMediator.h"

#include "app/windows/rewards/CashFlight.h"
#include "ui/battle/BattleScreenViewModel.h"
#include "ui/navigation/IUINavigator.h"

namespace rooftop {

void ClaimCashScreenViewMediator::OnShow()
{
	WhileShown(Window.Close.Subscribe([this] { Close(); }));
}

void ClaimCashScreenViewMediator::Close()
{
	_navigator.Show<BattleScreenViewModel>();
	_cash.Fly(Window.CashAmount.Value());
}

} // namespace rooftop
