/*
 * Carries the subscription offer: the daily cash, the price and the purchase state go to setters
 * of the view, while the commands and the two addresses are used by its buttons.
 */
#pragma once

#include "metagame/core/OfferShowReason.h"
#include "ui/core/PopupViewModelBase.h"

#include <string>

namespace rooftop {

struct PremiumSubscriptionOfferViewModel : PopupViewModelBase
{
	Property<int> DailyCashAmount;
	Property<std::string> SubscriptionPrice; // empty until it is known
	// Read when the button is clicked, so it may be set after binding.
	Property<std::string> PrivacyPolicyUrl;
	Property<std::string> TermOfUseUrl;
	Property<rooftop::OfferShowReason> OfferShowReason;
	Property<bool> IsPurchaseProcessing;
	ActionCommand Close;
	ActionCommand Subscribe;

	SHOWN_WITH(PopupViewModelBase, DailyCashAmount, SubscriptionPrice, IsPurchaseProcessing)
};

} // namespace rooftop
