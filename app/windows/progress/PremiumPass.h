#pragma once

#include "app/windows/shop/PriceTexts.h"

namespace rooftop {

class Checkout;
class IBattlePassSequenceConfiguration;
class IInAppPurchaseConfiguration;
class IOfferConfiguration;
template<class T> class Property;

// What opens the second row of the battle pass, for real money.
class PremiumPass
{
public:
	PremiumPass(const IBattlePassSequenceConfiguration& configuration, const IOfferConfiguration& offers,
		const IInAppPurchaseConfiguration& purchases, Checkout& checkout)
		: _configuration(configuration), _offers(offers), _purchases(purchases), _checkout(checkout) {}

	PriceTexts Price() const;
	void Buy(Property<bool>& isProcessing); // windows hear of it by `BattlePassPremiumActivatedSignal`

private:
	const IBattlePassSequenceConfiguration& _configuration;
	const IOfferConfiguration& _offers;
	const IInAppPurchaseConfiguration& _purchases;
	Checkout& _checkout;
};

} // namespace rooftop
