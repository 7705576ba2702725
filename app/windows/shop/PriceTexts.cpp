#include "app/windows/shop/PriceTexts.h"

#include "base/text/Format.h"
#include "metagame/config/shop/IInAppPurchaseConfiguration.h"
#include "metagame/resources/InAppPurchase.h"
#include "metagame/resources/InAppPurchasePrice.h"

namespace rooftop {

PriceTexts::PriceTexts(const IPrice& price, const IInAppPurchaseConfiguration& purchases)
{
	const auto* sold = dynamic_cast<const InAppPurchasePrice*>(&price);
	if (!sold || sold->IsZero())
		return;
	const InAppPurchase& purchase = purchases.GetPurchase(sold->PurchaseId);
	Price = Format("${0:0.00}", purchase.PriceUSD);
	if (purchase.Discount <= 0)
		return;
	Discount = Format("-{0:0}%", purchase.Discount);
	FullPrice = Format("${0:0.00}", purchase.FullPriceUSD);
}

} // namespace rooftop
