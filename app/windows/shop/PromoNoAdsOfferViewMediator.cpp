/*
 * Offers the configured no-ads product. The promotion service judges by the reason whether it may
 * show, and is told of the showing after the price is set.
 */
#include "app/windows/shop/PromoNoAdsOfferViewMediator.h"

#include "app/windows/shop/PriceTexts.h"
#include "metagame/config/promotions/IPromoNoAdsConfiguration.h"
#include "metagame/rules/promotions/IPromoNoAdsService.h"
#include "metagame/rules/shop/IOfferService.h"
#include "metagame/rules/shop/Offer.h"

namespace rooftop {

bool PromoNoAdsOfferViewMediator::CanShow() { return _promotion.CanShowOffer(Window.OfferShowReason.Value()); }

OfferShowing PromoNoAdsOfferViewMediator::Asked() const
{
	return {_configuration.OfferId().View(), Window.OfferShowReason.Value()};
}

void PromoNoAdsOfferViewMediator::Fill()
{
	// Takes only the price from the texts, so a discount isn't passed on.
	Window.Price.Set(PriceTexts(_offers.Get(_configuration.OfferId()).Price(), _purchases).Price);
	_promotion.ShowOffer(Window.OfferShowReason.Value());
}

} // namespace rooftop
