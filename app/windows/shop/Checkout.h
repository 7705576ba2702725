#pragma once

#include "base/ids/InAppPurchaseId.h"
#include "base/ids/OfferId.h"
#include "engine/flow/Flows.h"
#include "metagame/rules/game/INeedInitialize.h"

#include <functional>

namespace rooftop {

class IContentClaimController;
class IGameStateStorage;
class IInAppPurchaseConfiguration;
class IOfferConfiguration;
class IOfferService;
class IPremiumSubscriptionConfiguration;
class IPremiumSubscriptionService;
template<class T> class Property;

// Where the player buys what windows offer for real money. Once he has paid in the phone's store, it is his, whatever he
// does meanwhile: if the game ends before that, he gets it at the next start.
class Checkout final : public INeedInitialize
{
public:
	Checkout(IOfferService& offers, const IOfferConfiguration& configuration, const IInAppPurchaseConfiguration& purchases,
		IPremiumSubscriptionService& subscription, const IPremiumSubscriptionConfiguration& subscriptionConfiguration,
		IGameStateStorage& storage, IContentClaimController& claims)
		: _offers(offers), _configuration(configuration), _purchases(purchases), _subscription(subscription),
		  _subscriptionConfiguration(subscriptionConfiguration), _storage(storage), _claims(claims) {}

	void Initialize() override; // opens the store

	// `isProcessing` is true until the store answers; what owns it lives as long as `onBought`, which makes room for the
	// windows that show him what he has got. One sale at a time: other taps do nothing.
	void Buy(const OfferId& offer, Property<bool>& isProcessing, std::function<void()> onBought);
	void Subscribe(Property<bool>& isProcessing, std::function<void()> onBought);
	bool IsSubscribed() const;

private:
	struct Product
	{
		InAppPurchaseId Purchase; // missing if it costs no money
		OfferId Offer;            // missing for the subscription
	};

	Flow<> OpenStore();
	Product ProductOf(const OfferId& offer) const;
	Product SubscriptionProduct() const;
	void Sell(const Product& product, Property<bool>& isProcessing, std::function<void()> onBought);
	Flow<> RunSale(Product product, Property<bool>& isProcessing, std::function<void()> onBought);
	void Deliver(const Product& product);

	IOfferService& _offers;
	const IOfferConfiguration& _configuration;
	const IInAppPurchaseConfiguration& _purchases;
	IPremiumSubscriptionService& _subscription;
	const IPremiumSubscriptionConfiguration& _subscriptionConfiguration;
	IGameStateStorage& _storage;
	IContentClaimController& _claims;
	Task<> _sale;
	Flows _flows;
};

} // namespace rooftop
