/*
 * Opens the shop at the category of the configured offer, and keeps the button's time up to date
 * while the screen is shown.
 */
#include "app/windows/battle/OfferButtonMediator.h"

#include "app/windows/OpenShop.h"
#include "app/windows/shop/ShopChest.h"
#include "base/time/Duration.h"
#include "engine/flow/Waits.h"
#include "metagame/config/ads/IShopAdsConfiguration.h"
#include "metagame/info/IShopCategoryInfo.h"
#include "metagame/rules/shop/IOfferService.h"
#include "metagame/rules/shop/IShopService.h"
#include "metagame/rules/shop/ShopProduct.h"
#include "ui/widgets/Countdown.h"

namespace rooftop {

OfferButtonMediator::OfferButtonMediator(IWindowModelsFactory& windows, IPopupProvider& popups,
	const IShopService& shop, const IOfferService& offers, const IShopAdsConfiguration& configuration, ShopChest& chest)
	: WindowPart(windows), _offers(offers), _configuration(configuration), _chest(chest),
	  _click(Window.OfferViewModel.ClickToOffer.Subscribe([&popups, &shop, &configuration] {
		  // The product is looked up at the click, not when the button is built, so the category
		  // is the current one.
		  OpenShop(popups, shop.GetProduct(configuration.OfferId()).CategoryInfo().CategoryName);
	  }))
{
}

void OfferButtonMediator::OnShow()
{
	// Decided once for each showing; the loop below only changes the text.
	Window.OfferViewModel.IsActive.Set(!_offers.NeedToHide(_configuration.OfferId()));
	WhileShown(ShowTimeLeft());
}

Flow<> OfferButtonMediator::ShowTimeLeft()
{
	// Never ends by itself, so it has to run under `WhileShown`.
	while (true)
	{
		const Duration left = _chest.TimeLeft();
		// Once no time is left, the text is empty.
		Window.OfferViewModel.TimeLeft.Set(left > Duration() ? Countdown::TextOf(left) : "");
		co_await RealSeconds(1);
	}
}

} // namespace rooftop
