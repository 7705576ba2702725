#pragma once

#include <string>

namespace rooftop {

class IInAppPurchaseConfiguration;
struct IPrice;

// What an offer costs, as players read it: in the configured dollars, or in cash. What is given for an ad has no texts.
struct PriceTexts
{
	PriceTexts(const IPrice& price, const IInAppPurchaseConfiguration& purchases);

	bool HasDiscount() const { return !Discount.empty(); }

	// Shows the texts in a window that has a property for each.
	void ShowIn(auto& window) const
	{
		window.Price.Set(Price);
		window.HasDiscount.Set(HasDiscount());
		window.Discount.Set(Discount);
		window.FullPrice.Set(FullPrice);
	}

	std::string Price;    // "$2.99", or "5000"
	std::string Discount; // "-50%"; empty where there is none, like the price before it
	std::string FullPrice;
};

} // namespace rooftop
