/*
 * Turns a price into texts according to its kind: cash becomes a plain number, a store purchase
 * becomes dollars, with discount texts if it has a discount. Other prices leave the texts empty.
 */
#include "app/windows/shop/PriceTexts.h"

#include "base/text/Format.h"
#include "metagame/config/shop/IInAppPurchaseConfiguration.h"
#include "metagame/resources/Cash.h"
#include "metagame/resources/InAppPurchase.h"
#include "metagame/resources/InAppPurchasePrice.h"
#include "metagame/resources/ResourcePrice.h"

namespace rooftop {

PriceTexts::PriceTexts(const IPrice& price, const IInAppPurchaseConfiguration& purchases)
{
	if (const auto* resources = dynamic_cast<const ResourcePrice*>(&price))
		if (const Cash* cash = resources->FindResource<Cash>())
			Price = Format("{0}", cash->Amount.Value());
	const auto* sold = dynamic_cast<const InAppPurchasePrice*>(&price);
	if (!sold || sold->IsZero())
		return;
	const InAppPurchase& purchase = purchases.GetPurchase(sold->PurchaseId);
	// A price of 2.99 with discount 50 and full price 5.98 gives "$2.99", "-50%" and "$5.98".
	Price = Format("${0:0.00}", purchase.PriceUSD);
	if (purchase.Discount <= 0)
		return;
	Discount = Format("-{0:0}%", purchase.Discount);
	FullPrice = Format("${0:0.00}", purchase.FullPriceUSD);
}

} // namespace rooftop
