/*
 * Checks the shop's part of the game config: first the in-app purchases, then the offers, then the
 * cards that show them. CheckShop walks the records and reports to ConfigCheck, and its two
 * helpers judge a purchase's discount and the contents of a pack that is paid for through the
 * store.
 */
#include "metagame/config/ConfigCheck.h"
#include "metagame/config/GameConfig.h"
#include "metagame/config/conditions/IConditionConfig.h"
#include "metagame/config/promotions/PremiumSubscriptionConfig.h"
#include "metagame/config/rewards/ContentPackConfig.h"
#include "metagame/config/shop/OfferConfig.h"
#include "metagame/config/shop/ShopConfig.h"
#include "metagame/contents/IUniqueContent.h"
#include "metagame/resources/IPrice.h"
#include "metagame/resources/InAppPurchase.h"
#include "metagame/resources/InAppPurchasePrice.h"

#include <cmath>
#include <unordered_set>

namespace rooftop {

namespace {

// A payment may arrive when the player owns already what he has paid for.
void CheckPaidPack(const ContentPackConfig& pack, ConfigCheck& check)
{
	for (const ContentPackDropConfig& drops : Records(pack.DropSet))
		for (const ContentDropData& drop : Records(drops.ContentDrop))
			check.Advise(drop.AlternateContent || !dynamic_cast<const IUniqueContent*>(drop.Content.Get()), drop.Content,
				"Whoever owns this already gets nothing for his money: AlternateContent is missing.");
}

// Players read the discount between both prices.
void CheckDiscount(const InAppPurchase& purchase, ConfigCheck& check)
{
	// A price of 7.5 against a full price of 10 saves 25%. Without a full price there is nothing
	// to divide by, and the expected discount is 0.
	const double saved = purchase.FullPriceUSD > 0 ? 100 * (1 - purchase.PriceUSD / purchase.FullPriceUSD) : 0;
	// A difference below one point passes, so 33 may stand for 33.3.
	check.Advise(std::abs(purchase.Discount - saved) < 1, purchase.Discount, Format("By its prices this is {0:0}%.", saved));
}

} // namespace

void CheckShop(const GameConfig& config, ConfigCheck& check)
{
	check.Define(config.InAppPurchaseSet, &InAppPurchase::Id);
	check.Define(config.InAppPurchaseSet, &InAppPurchase::ProductId, ConfigCheck::Another::Refused);
	for (const InAppPurchase& purchase : Records(config.InAppPurchaseSet))
		CheckDiscount(purchase, check);
	check.Define(config.OfferSet, &OfferConfig::Id);
	// The purchases that buy something already. The subscription's goes in first, so that an offer
	// using the same one is reported.
	std::unordered_set<InAppPurchaseId> sold;
	if (config.PremiumSubscription)
		sold.insert(config.PremiumSubscription->PurchaseId);
	for (const OfferConfig& offer : Records(config.OfferSet))
	{
		check.Part(offer.Price);
		if (auto* price = dynamic_cast<const InAppPurchasePrice*>(offer.Price.Get()); price && !price->IsZero())
		{
			// `insert` yields false for an id that is in the set already, so the second offer with
			// a purchase is reported, not the first.
			check.Require(sold.insert(price->PurchaseId).second, price->PurchaseId,
				"This purchase buys something else already. The store only tells what was paid.");
			if (const auto* pack = FindFirst(config.ContentPackSet, &ContentPackConfig::Id, offer.ContentPackId))
				CheckPaidPack(*pack, check);
		}
		check.Require(offer.IsConstant, offer, "Nothing gives this offer to players, so it must be constant.");
	}
	check.Part(config.Shop, [&](const ShopConfig& shop) {
		check.NotEmpty(shop.ShopProductSet);
		check.Define(shop.ShopCategorySet, &ShopCategoryConfig::CategoryName);
		// ShopProductConfiguration finds a card by its offer and takes the first match, so a
		// second card for the same offer would never be found.
		check.Unique(shop.ShopProductSet, &ShopProductConfig::OfferId, ConfigCheck::Another::Ignored);
		for (const ShopProductConfig& product : Records(shop.ShopProductSet))
			check.Part(product.VisualConfig, [&](const IShopProductVisualInfo& card) {
				const OfferConfig* offer = FindFirst(config.OfferSet, &OfferConfig::Id, product.OfferId);
				// An offer that can't be found counts as shown, since nothing is known about its
				// price, and an offer for an ad needs no price text.
				const bool isShown = !card.LocalizedPriceKey.IsMissingOrEmpty() || !offer || offer->IsForAd();
				check.Advise(isShown, card.LocalizedPriceKey, "The card doesn't say what this costs.");
			});
	});
}

} // namespace rooftop
