#include "app/windows/rewards/ClaimCashScreenViewMediator.h"

#include "app/windows/rewards/CashFlight.h"
#include "base/container/TypeKey.h"
#include "game/flow/IPauseService.h"
#include "ui/battle/BattleScreenViewModel.h"
#include "ui/navigation/IUINavigator.h"

namespace rooftop {

ClaimCashScreenViewMediator::ClaimCashScreenViewMediator(IWindowModelsFactory& windows,
	IViewNavigationTrackingService& tracking, IUINavigator& navigator, IPauseService& pause, CashFlight& cash)
	: WindowMediator("ClaimCashScreenViewMediator", windows, tracking), _navigator(navigator), _pause(pause), _cash(cash),
	  _close(Window.Close.Subscribe([this] { Close(); }))
{
}

void ClaimCashScreenViewMediator::OnShow() { _pause.RequestPause(KeyOf<ClaimCashScreenViewMediator>); }

void ClaimCashScreenViewMediator::OnHide() { _pause.ReleasePauseRequest(KeyOf<ClaimCashScreenViewMediator>); }

void ClaimCashScreenViewMediator::Close()
{
	_navigator.Show<BattleScreenViewModel>();
	_cash.Fly(Window.CashAmount.Value());
}

} // namespace rooftop
