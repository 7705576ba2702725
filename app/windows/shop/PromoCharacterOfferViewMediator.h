/*
 * Declares the mediator for a hero offer. It answers what OfferMediator asks, while the base class
 * handles purchase, closing and analytics.
 */
#pragma once

#include "app/windows/shop/OfferMediator.h"
#include "ui/shop/PromoCharacterOfferViewModel.h"

namespace rooftop {

class IAssetDatabase;
class IInAppPurchaseConfiguration;
class IOfferService;
class IPromoCharactersService;

// The hero that belongs to a campaign level.
class PromoCharacterOfferViewMediator final : public OfferMediator<PromoCharacterOfferViewModel>
{
public:
	PromoCharacterOfferViewMediator(IWindowModelsFactory& windows, IViewNavigationTrackingService& tracking,
		IPauseService& pause, IAnalytics& analytics, Checkout& checkout, IPromoCharactersService& promotion,
		const IOfferService& offers, const IInAppPurchaseConfiguration& purchases, const IAssetDatabase& assets)
		: OfferMediator("PromoCharacterOfferViewMediator"_window, windows, tracking, pause, analytics, checkout),
		  _promotion(promotion), _offers(offers), _purchases(purchases), _assets(assets) {}

protected:
	bool CanShow() override;
	OfferShowing Asked() const override;
	void Fill() override;

private:
	// Chooses the offer and the hero for a level and is told of the showing, so it can't be const.
	IPromoCharactersService& _promotion;
	const IOfferService& _offers;
	// The offer itself names only a purchase; its dollar amounts and discount are looked up here.
	const IInAppPurchaseConfiguration& _purchases;
	const IAssetDatabase& _assets;
};

} // namespace rooftop
