/*
 * Sells products through the phone's store and hands over what was bought. Buy and Subscribe each
 * make a Product for Sell, which starts RunSale; that waits for the payment, if there is one, and
 * calls Deliver. At the start OpenStore passes what the store lists as undelivered to the same
 * Deliver, so both ways grant, count and mark a purchase alike.
 */
#include "app/windows/shop/Checkout.h"

#include "base/events/Property.h"
#include "base/text/Format.h"
#include "engine/phone/IStore.h"
#include "game/core/TryTo.h"
#include "game/interactions/IContentClaimController.h"
#include "metagame/config/promotions/IPremiumSubscriptionConfiguration.h"
#include "metagame/config/shop/IInAppPurchaseConfiguration.h"
#include "metagame/config/shop/IOfferConfiguration.h"
#include "metagame/contents/ContentItem.h"
#include "metagame/resources/InAppPurchase.h"
#include "metagame/resources/InAppPurchasePrice.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/promotions/IPremiumSubscriptionService.h"
#include "metagame/rules/shop/IOfferService.h"
#include "metagame/state/GameState.h"
#include "metagame/state/InAppPurchaseStatsState.h"

namespace rooftop {

void Checkout::Initialize() { _flows.Start(OpenStore()); }

Flow<> Checkout::OpenStore()
{
	const bool isOpen = co_await IStore::Current().Open();
	if (!isOpen)
		co_return;
	// A product id that is neither the subscription nor a known offer is passed over and stays
	// unmarked.
	for (const std::string& paid : IStore::Current().Undelivered())
		TryTo(Format("deliver {0}", paid), [&] {
			const InAppProductId id(paid);
			if (id == _subscriptionConfiguration.ProductId())
				Deliver(SubscriptionProduct());
			else if (const std::optional<OfferId> offer = _configuration.FindByInAppProductId(id))
				Deliver(ProductOf(*offer));
		});
}

Checkout::Product Checkout::ProductOf(const OfferId& offer) const
{
	// A price of another kind, such as cash, leaves the purchase missing. RunSale then skips the
	// store, and Deliver skips the statistics.
	const auto* price = dynamic_cast<const InAppPurchasePrice*>(&_configuration.GetPrice(offer));
	return {price ? price->PurchaseId : InAppPurchaseId(), offer};
}

Checkout::Product Checkout::SubscriptionProduct() const { return {_subscriptionConfiguration.PurchaseId(), {}}; }

bool Checkout::IsSubscribed() const { return IStore::Current().IsOwned(_subscriptionConfiguration.ProductId().View()); }

void Checkout::Buy(const OfferId& offer, Property<bool>& isProcessing, std::function<void()> onBought)
{
	Sell(ProductOf(offer), isProcessing, std::move(onBought));
}

void Checkout::Subscribe(Property<bool>& isProcessing, std::function<void()> onBought)
{
	Sell(SubscriptionProduct(), isProcessing, std::move(onBought));
}

void Checkout::Sell(const Product& product, Property<bool>& isProcessing, std::function<void()> onBought)
{
	if (!_sale.IsPending())
		_sale = _flows.Start(RunSale(product, isProcessing, std::move(onBought)));
}

// Takes the product by value because the caller's temporary is gone once the coroutine suspends.
// `isProcessing` stays a reference and is written again after the wait.
Flow<> Checkout::RunSale(Product product, Property<bool>& isProcessing, std::function<void()> onBought)
{
	if (!product.Purchase.IsMissing())
	{
		isProcessing.Set(true);
		const bool isPaid = co_await IStore::Current().Buy(_purchases.GetProductId(product.Purchase).View());
		isProcessing.Set(false);
		// An unpaid sale ends here: nothing is delivered, and `onBought` isn't called, so the
		// window stays open for another try.
		if (!isPaid)
			co_return;
	}
	Deliver(product);
	onBought();
	_flows.Start(_claims.ClaimEnqueuedContent()); // unless somebody does who has waited for the window
}

void Checkout::Deliver(const Product& product)
{
	// A missing offer marks the subscription, the one product that is granted by its own service.
	const Contents given = product.Offer.IsMissing() ? Contents{_subscription.Subscribe().Content.Share()}
													 : _offers.Buy(product.Offer);
	_claims.EnqueueContent(given);
	if (product.Purchase.IsMissing())
		return;
	// Only products with a store purchase get this far. One sold at 2.99 raises the count by 1 and
	// the total by 2.99.
	const InAppPurchase& sold = _purchases.GetPurchase(product.Purchase);
	InAppPurchaseStatsState& stats = *_storage.Get().InAppPurchaseStats;
	++stats.Count;
	stats.TotalUSD += sold.PriceUSD;
	_storage.Save();
	IStore::Current().MarkDelivered(sold.ProductId.View()); // kept together with the game
}

} // namespace rooftop
