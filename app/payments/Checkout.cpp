#include "app/payments/Checkout.h"

#include "app/windows/OpenShop.h"
#include "base/events/Property.h"
#include "base/text/Format.h"
#include "engine/flow/Waits.h"
#include "engine/phone/AppLife.h"
#include "engine/phone/IDevice.h"
#include "engine/phone/IStore.h"
#include "engine/preferences/Preferences.h"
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
#include "metagame/rules/shop/Offer.h"
#include "metagame/rules/wallet/IPriceService.h"
#include "metagame/state/GameState.h"
#include "metagame/state/InAppPurchaseStatsState.h"

#include <algorithm>

namespace rooftop {

// What is given and the note that it was reach the disk together at the end of a frame. While no frames run, each would by itself,
// and a game that ends between them would give it again; the store keeps the payment meanwhile.
static Flow<> WhenFramesRun()
{
	return Until([] { return !AppLife::Current().AreFramesStopped(); });
}

void Checkout::Initialize() { _flows.Start(OpenStore()); }

Flow<> Checkout::OpenStore()
{
	constexpr float SecondsBetweenTries = 5;
	bool isOpen = co_await IStore::Current().Open();
	while (!isOpen)
	{
		co_await RealSeconds(SecondsBetweenTries);
		if (IDevice::Current().Facts().IsOnline)
			isOpen = co_await IStore::Current().Open();
	}
	co_await WhenFramesRun();
	DeliverPaid();
}

void Checkout::Buy(const OfferId& offer, Property<bool>& isProcessing, std::function<void()> onBought)
{
	if (_offers.Get(offer).ForAd()) // its price isn't paid here
		return;
	const IPrice& price = _configuration.GetPrice(offer);
	const auto* sold = dynamic_cast<const InAppPurchasePrice*>(&price);
	if (sold && !sold->IsZero())
		return Sell(_purchases.GetProductId(sold->PurchaseId), isProcessing, std::move(onBought));
	if (_sale.IsPending())
		return;
	if (!_prices.CanPay(price))
		return OpenShop(_popups);
	_claims.EnqueueContent(_offers.Buy(offer));
	ShowBought(onBought);
}

void Checkout::Subscribe(Property<bool>& isProcessing, std::function<void()> onBought)
{
	Sell(_subscriptionConfiguration.ProductId(), isProcessing, std::move(onBought));
}

void Checkout::Sell(const InAppProductId& product, Property<bool>& isProcessing, std::function<void()> onBought)
{
	if (!_sale.IsPending())
		_sale = _flows.Start(RunSale(product, isProcessing, std::move(onBought)));
}

Flow<> Checkout::RunSale(InAppProductId product, Property<bool>& isProcessing, std::function<void()> onBought)
{
	if (!IsPaidForGood(product))
	{
		isProcessing.Set(true);
		const bool isPaid = co_await IStore::Current().Buy(product.View());
		isProcessing.Set(false);
		if (!isPaid)
			co_return;
	}
	co_await WhenFramesRun();
	DeliverPaid();
	ShowBought(onBought);
}

// Nobody pays twice for what is bought once: he has it already, or paid when the store's answer came too late. Whoever lost it
// with his game asks the store again.
bool Checkout::IsPaidForGood(const InAppProductId& product) const
{
	if (_purchases.GetPurchase(product).Type != InAppPurchaseType::NonConsumable)
		return false;
	const std::optional<OfferId> offer = _configuration.FindByInAppProductId(product);
	return (offer && _offers.NeedToHide(*offer)) || std::ranges::any_of(IStore::Current().Undelivered(),
		[&](const Payment& payment) { return payment.ProductId == product.View() && !HasGot(payment); });
}

void Checkout::ShowBought(const std::function<void()>& onBought)
{
	onBought();
	_flows.Start(_claims.ClaimEnqueuedContent()); // unless somebody does who has waited for the window
}

void Checkout::DeliverPaid()
{
	for (const Payment& payment : IStore::Current().Undelivered())
		if (!HasGot(payment))
			TryTo(Format("deliver {0}", payment.ProductId), [&] { Deliver(payment); });
	if (!Stats().DeliveredPayments.IsEmpty())
		_flows.Start(TellStore());
}

void Checkout::Deliver(const Payment& payment)
{
	const InAppProductId product(payment.ProductId);
	const InAppPurchase& sold = _purchases.GetPurchase(product);
	const Contents given = Give(product);
	Stats().DeliveredPayments.Add(payment.Id);
	++Stats().Count;
	Stats().TotalUSD += sold.PriceUSD;
	_storage.Save();
	_claims.EnqueueContent(given);
}

Contents Checkout::Give(const InAppProductId& product)
{
	if (product == _subscriptionConfiguration.ProductId())
		return {_subscription.Subscribe().Content.Share()};
	const std::optional<OfferId> offer = _configuration.FindByInAppProductId(product);
	if (!offer)
		throw InvalidOperationException(Format("No offer sells {0}", product));
	return _offers.Buy(*offer);
}

// The store forgets a payment once it hears of its delivery. By then the disk must hold the game with what was bought, and a
// copy of it in case that is damaged. The game in turn forgets what the store doesn't list any more.
Flow<> Checkout::TellStore()
{
	co_await AfterLateUpdate(); // the game is saved
	Preferences::Current().KeepCopy();
	Preferences::Current().Flush();
	if (!Preferences::Current().IsKept())
		co_return;
	for (const Payment& payment : IStore::Current().Undelivered())
		if (HasGot(payment))
			IStore::Current().MarkDelivered(payment);
	const std::vector<Payment> listed = IStore::Current().Undelivered();
	Stats().DeliveredPayments.RemoveAll([&](const Text& id) {
		return std::ranges::none_of(listed, [&](const Payment& payment) { return id == payment.Id; });
	});
	_storage.Save();
}

bool Checkout::HasGot(const Payment& payment) const
{
	return std::ranges::any_of(Stats().DeliveredPayments, [&](const Text& id) { return id == payment.Id; });
}

InAppPurchaseStatsState& Checkout::Stats() const { return *_storage.Get().InAppPurchaseStats; }

} // namespace rooftop
