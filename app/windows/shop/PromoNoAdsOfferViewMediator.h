/*
 * Declares the mediator for the no-ads offer, built on OfferMediator like other offers. The
 * offer's id comes from the configuration, its price from the offer service, and the permission to
 * show it from the promotion service.
 */
#pragma once

#include "app/windows/shop/OfferMediator.h"
#include "ui/shop/PromoNoAdsOfferViewModel.h"

namespace rooftop {

class IInAppPurchaseConfiguration;
class IOfferService;
class IPromoNoAdsConfiguration;
class IPromoNoAdsService;

// A game without ads, offered after some of them.
class PromoNoAdsOfferViewMediator final : public OfferMediator<PromoNoAdsOfferViewModel>
{
public:
	PromoNoAdsOfferViewMediator(IWindowModelsFactory& windows, IViewNavigationTrackingService& tracking,
		IPauseService& pause, IAnalytics& analytics, Checkout& checkout, IPromoNoAdsService& promotion,
		const IPromoNoAdsConfiguration& configuration, const IOfferService& offers,
		const IInAppPurchaseConfiguration& purchases)
		: OfferMediator("PromoNoAdsOfferViewMediator"_window, windows, tracking, pause, analytics, checkout),
		  _promotion(promotion), _configuration(configuration), _offers(offers), _purchases(purchases) {}

protected:
	bool CanShow() override;
	OfferShowing Asked() const override;
	void Fill() override;

private:
	// Keeps account of showings, which is why it alone among these members isn't const.
	IPromoNoAdsService& _promotion;
	const IPromoNoAdsConfiguration& _configuration;
	const IOfferService& _offers;
	const IInAppPurchaseConfiguration& _purchases;
};

} // namespace rooftop
