#pragma once

#include "base/ids/InAppProductId.h"
#include "base/ids/OfferId.h"
#include "engine/flow/Flows.h"
#include "metagame/contents/Contents.h"
#include "metagame/rules/game/INeedInitialize.h"

#include <functional>

namespace rooftop {

class IContentClaimController;
class IGameStateStorage;
class IInAppPurchaseConfiguration;
class IOfferConfiguration;
class IOfferService;
class IPremiumSubscriptionConfiguration;
class IPopupProvider;
class IPremiumSubscriptionService;
class IPriceService;
struct InAppPurchaseStatsState;
struct Payment;
template<class T> class Property;

// Where the player buys what windows offer for real money. Once he has paid in the phone's store, it is his, whatever he
// does meanwhile. There is one way to it: he gets whatever the store lists as paid, when a sale ends and when the store
// opens. The saved game says which of these payments he has got already.
class Checkout final : public INeedInitialize
{
public:
	Checkout(IOfferService& offers, const IOfferConfiguration& configuration, const IInAppPurchaseConfiguration& purchases,
		IPremiumSubscriptionService& subscription, const IPremiumSubscriptionConfiguration& subscriptionConfiguration,
		IGameStateStorage& storage, IContentClaimController& claims, const IPriceService& prices, IPopupProvider& popups)
		: _offers(offers), _configuration(configuration), _purchases(purchases), _subscription(subscription),
		  _subscriptionConfiguration(subscriptionConfiguration), _storage(storage), _claims(claims), _prices(prices), _popups(popups) {}

	void Initialize() override; // opens the store

	// `isProcessing` is true until the store answers; what owns it lives as long as `onBought`, which makes room for the
	// windows that show him what he has got. One sale at a time: other taps do nothing. Whoever lacks cash for it sees where the
	// shop has some.
	void Buy(const OfferId& offer, Property<bool>& isProcessing, std::function<void()> onBought);
	void Subscribe(Property<bool>& isProcessing, std::function<void()> onBought);

private:
	Flow<> OpenStore();
	void Sell(const InAppProductId& product, Property<bool>& isProcessing, std::function<void()> onBought);
	Flow<> RunSale(InAppProductId product, Property<bool>& isProcessing, std::function<void()> onBought);
	void ShowBought(const std::function<void()>& onBought);
	void DeliverPaid();
	void Deliver(const Payment& payment);
	Contents Give(const InAppProductId& product);
	Flow<> TellStore();
	bool HasGot(const Payment& payment) const;
	bool IsPaidForGood(const InAppProductId& product) const;
	InAppPurchaseStatsState& Stats() const;

	IOfferService& _offers;
	const IOfferConfiguration& _configuration;
	const IInAppPurchaseConfiguration& _purchases;
	IPremiumSubscriptionService& _subscription;
	const IPremiumSubscriptionConfiguration& _subscriptionConfiguration;
	IGameStateStorage& _storage;
	IContentClaimController& _claims;
	const IPriceService& _prices;
	IPopupProvider& _popups;
	Task<> _sale;
	Flows _flows;
};

} // namespace rooftop
