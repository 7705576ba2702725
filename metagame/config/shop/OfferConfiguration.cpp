/*
 * Answers questions about shop offers from the current game config. Lookups by offer id go through
 * GetOfferConfig, which searches OfferSet anew on each call, and the public getters then read one
 * field of the record. FindByInAppProductId goes the other way, from a store product to the offer
 * it pays for.
 */
#include "metagame/config/shop/OfferConfiguration.h"

#include "base/AssertUtils.h"
#include "metagame/config/GameConfig.h"
#include "metagame/config/IGameConfigProvider.h"
#include "metagame/config/Lookup.h"
#include "metagame/config/conditions/IConditionConfig.h"
#include "metagame/config/shop/OfferConfig.h"
#include "metagame/resources/InAppPurchase.h"
#include "metagame/resources/InAppPurchasePrice.h"

namespace rooftop {

bool OfferConfiguration::IsConstant(OfferId offerId) const
{
	return GetOfferConfig(offerId).IsConstant;
}

const IPrice& OfferConfiguration::GetPrice(OfferId offerId) const
{
	return Need(GetOfferConfig(offerId).Price, "Price");
}

ContentPackId OfferConfiguration::GetContentPack(OfferId offerId) const
{
	return GetOfferConfig(offerId).ContentPackId;
}

std::optional<OfferId> OfferConfiguration::FindByInAppProductId(InAppProductId inAppProductId) const
{
	AssertUtils::NotEmpty(inAppProductId, "inAppProductId");
	const GameConfig& config = _provider.Get();
	const InAppPurchase* purchase =
		FindFirst(config.InAppPurchaseSet, &InAppPurchase::ProductId, inAppProductId);
	// An unknown product is an ordinary result here, whereas an unknown offer id fails in
	// GetOfferConfig.
	if (!purchase)
		return std::nullopt;
	// Offers name a purchase by its Id, not by its ProductId, hence the second search. Offers with
	// another kind of price fail the cast and are passed over; the first match wins.
	const OfferConfig* offer = FindFirst(config.OfferSet, [&](const OfferConfig& offer) {
		auto* price = dynamic_cast<const InAppPurchasePrice*>(offer.Price.Get());
		return price && price->PurchaseId == purchase->Id;
	});
	return offer ? std::optional(offer->Id) : std::nullopt;
}

const IConditionConfig* OfferConfiguration::GetHideCondition(OfferId offerId) const
{
	return GetOfferConfig(offerId).HideCondition.Get();
}

const OfferConfig& OfferConfiguration::GetOfferConfig(OfferId offerId) const
{
	AssertUtils::NotEmpty(offerId, "offerId");
	return Found(FindFirst(_provider.Get().OfferSet, &OfferConfig::Id, offerId), "Can't find {0} with id {1}",
		"OfferConfig", offerId);
}

} // namespace rooftop
