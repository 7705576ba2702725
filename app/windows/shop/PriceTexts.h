#pragma once

#include <string>

namespace rooftop {

class IInAppPurchaseConfiguration;
struct IPrice;

// What an offer costs, as players read it. There is no store yet that knows other currencies, so it is the configured
// dollars. What isn't sold for money has no texts.
struct PriceTexts
{
	PriceTexts(const IPrice& price, const IInAppPurchaseConfiguration& purchases);

	bool HasDiscount() const { return !Discount.empty(); }

	std::string Price;     // "$2.99"
	std::string Discount;  // "-50%"; empty where there is none, like the price before it
	std::string FullPrice;
};

} // namespace rooftop
