/*
 * Shows the update prompt when the update service allows it and opens the store that fits the
 * phone. The service also decides whether there is a close button, and analytics hears of showing,
 * pressing and closing.
 */
#include "app/windows/popups/ForceUpdateViewMediator.h"

#include "engine/phone/IDevice.h"
#include "game/analytics/IAnalytics.h"
#include "metagame/rules/settings/IForceUpdateService.h"
#include "studio/online/ServiceData.h"

namespace rooftop {

bool ForceUpdateViewMediator::CanShow() { return _updates.CanShow(); }

void ForceUpdateViewMediator::OnShow()
{
	WhileShown(Window.UpdateClick.Subscribe([this] { OpenStore(); }));
	WhileShown(Window.Close.Subscribe([this] { Close(); }));
	Window.HasCloseButton.Set(_updates.CanSkip());
	_analytics.ForceUpdateBannerShown();
	_updates.OnShow();
}

// The prompt stays, since he may come back without the newer game.
void ForceUpdateViewMediator::OpenStore()
{
	IDevice& phone = IDevice::Current();
	// Only iOS is told apart; every other platform gets the Play Market address.
	phone.Open(phone.Facts().Platform == Platform::Ios ? _addresses.appstoreUrl : _addresses.playmarketUrl);
	_analytics.ForceUpdateButtonPressed();
}

void ForceUpdateViewMediator::Close()
{
	_analytics.ForceUpdateBannerClosed();
	Window.Hide.Execute();
}

} // namespace rooftop
