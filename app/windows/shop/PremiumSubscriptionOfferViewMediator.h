/*
 * Declares the mediator that offers the subscription. Showing, closing and their analytics come
 * from OfferMediator; this class supplies the conditions, the identity and the contents of the
 * offer, plus its own way to the checkout.
 */
#pragma once

#include "app/windows/shop/OfferMediator.h"
#include "ui/shop/PremiumSubscriptionOfferViewModel.h"

namespace rooftop {

class IInAppPurchaseConfiguration;
class IPremiumSubscriptionConfiguration;
class IPremiumSubscriptionService;
class ISubscriberStatus;
struct ServiceData;

// The subscription with cash every day.
class PremiumSubscriptionOfferViewMediator final : public OfferMediator<PremiumSubscriptionOfferViewModel>
{
public:
	// Takes no tracking service and gives no name, so it uses the shorter of the base class's
	// constructors.
	PremiumSubscriptionOfferViewMediator(IWindowModelsFactory& windows, IPauseService& pause, IAnalytics& analytics,
		Checkout& checkout, IPremiumSubscriptionService& subscription, const ISubscriberStatus& player,
		const IPremiumSubscriptionConfiguration& configuration, const IInAppPurchaseConfiguration& purchases,
		const ServiceData& addresses)
		: OfferMediator(windows, pause, analytics, checkout), _subscription(subscription), _player(player),
		  _configuration(configuration), _purchases(purchases), _addresses(addresses) {}

protected:
	bool CanShow() override;
	OfferShowing Asked() const override;
	void Fill() override;

private:
	// Not const, unlike the members after it: Fill reports the showing through it.
	IPremiumSubscriptionService& _subscription;
	const ISubscriberStatus& _player;
	const IPremiumSubscriptionConfiguration& _configuration;
	const IInAppPurchaseConfiguration& _purchases;
	const ServiceData& _addresses;
};

} // namespace rooftop
