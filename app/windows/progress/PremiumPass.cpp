/*
 * Looks up the configured offer's id on each call, for price and purchase alike. The purchase
 * callback is empty because windows learn of it by signal.
 */
#include "app/windows/progress/PremiumPass.h"

#include "app/payments/Checkout.h"
#include "metagame/config/battlepass/IBattlePassSequenceConfiguration.h"
#include "metagame/config/shop/IOfferConfiguration.h"

namespace rooftop {

PriceTexts PremiumPass::Price() const { return {_offers.GetPrice(_configuration.OfferId()), _purchases}; }

void PremiumPass::Buy(Property<bool>& isProcessing) { _checkout.Buy(_configuration.OfferId(), isProcessing, [] {}); }

} // namespace rooftop
