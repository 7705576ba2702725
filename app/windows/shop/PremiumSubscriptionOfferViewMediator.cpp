/*
 * Decides whether the subscription offer may show and fills its window with links, daily cash and
 * price. OfferMediator drives it: its OnShow takes the offer and reason from Asked and then calls
 * Fill, which ends by telling the subscription service about the showing.
 */
#include "app/windows/shop/PremiumSubscriptionOfferViewMediator.h"

#include "app/windows/shop/PriceTexts.h"
#include "metagame/config/promotions/IPremiumSubscriptionConfiguration.h"
#include "metagame/contents/ContentItem.h"
#include "metagame/contents/ResourceContent.h"
#include "metagame/resources/InAppPurchasePrice.h"
#include "metagame/rules/promotions/IPremiumSubscriptionService.h"
#include "metagame/rules/promotions/ISubscriberStatus.h"
#include "studio/online/ServiceData.h"

namespace rooftop {

bool PremiumSubscriptionOfferViewMediator::CanShow()
{
	const OfferShowReason reason = Window.OfferShowReason.Value();
	// A subscriber sees the offer only for the Cheats reason, and the service has to agree even
	// then.
	return (!_player.IsSubscribed() || reason == OfferShowReason::Cheats) && _subscription.CanShowOffer(reason);
}

OfferShowing PremiumSubscriptionOfferViewMediator::Asked() const
{
	// The purchase id takes the place of an offer id, as the subscription is sold without one.
	return {_configuration.PurchaseId().View(), Window.OfferShowReason.Value()};
}

void PremiumSubscriptionOfferViewMediator::Fill()
{
	WhileShown(Window.Subscribe.Subscribe(
		[this] { _checkout.Subscribe(Window.IsPurchaseProcessing, [this] { Window.Hide.Execute(); }); }));
	Window.PrivacyPolicyUrl.Set(_addresses.privacyUrl);
	Window.TermOfUseUrl.Set(_addresses.termsUrl);
	const ContentItem reward = _configuration.DailyReward();
	// The cast to a reference throws if the reward is no resource, so the configured one has to
	// be.
	Window.DailyCashAmount.SetAndTell(dynamic_cast<const ResourceContent&>(*reward.Content).Resource->Amount.Value());
	Window.SubscriptionPrice.Set(PriceTexts(InAppPurchasePrice(_configuration.PurchaseId()), _purchases).Price);
	_subscription.ShowOffer(Window.OfferShowReason.Value());
}

} // namespace rooftop
