/*
 * Declares the mediator that joins three sources for one window: the offer service for the price,
 * the promotion service for the look and the asset database for the pictures. The window model
 * carries the offer id and the reason in, and the finished look out.
 */
#pragma once

#include "app/windows/shop/OfferMediator.h"
#include "ui/shop/PromoPremiumOfferViewModel.h"

namespace rooftop {

class IAssetDatabase;
class IInAppPurchaseConfiguration;
class IOfferService;
class IPromoPremiumOfferService;
struct IPromoPremiumVisualInfo;

// An offer with a popup of its own. Whoever shows it has set which one, and why.
class PromoPremiumOfferViewMediator final : public OfferMediator<PromoPremiumOfferViewModel>
{
public:
	// The services are kept as references, so they must outlive the mediator.
	PromoPremiumOfferViewMediator(IWindowModelsFactory& windows, IViewNavigationTrackingService& tracking,
		IOfferService& offers, IPauseService& pause, const IPromoPremiumOfferService& looks, const IAssetDatabase& assets,
		const IInAppPurchaseConfiguration& purchases, IAnalytics& analytics, Checkout& checkout)
		: OfferMediator("PromoPremiumOfferViewMediator"_window, windows, tracking, pause, analytics, checkout),
		  _offers(offers), _looks(looks), _assets(assets), _purchases(purchases) {}

protected:
	bool CanShow() override;
	OfferShowing Asked() const override;
	void Fill() override;

private:
	// Expects Window.OfferId to be set, since the amount is read through it and not through the
	// look.
	void ShowLook(const IPromoPremiumVisualInfo& look);

	IOfferService& _offers;
	const IPromoPremiumOfferService& _looks;
	const IAssetDatabase& _assets;
	const IInAppPurchaseConfiguration& _purchases;
};

} // namespace rooftop
