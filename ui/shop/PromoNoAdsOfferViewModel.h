/*
 * Carries the price and purchase state of the offer to its view, and takes back the clicks on
 * `Close` and `Buy`.
 */
#pragma once

#include "metagame/core/OfferShowReason.h"
#include "ui/core/PopupViewModelBase.h"

#include <string>

namespace rooftop {

// Offers play without ads, for money.
struct PromoNoAdsOfferViewModel : PopupViewModelBase
{
	Property<std::string> Price;
	Property<bool> IsPurchaseProcessing;
	ActionCommand Close;
	ActionCommand Buy;
	Property<rooftop::OfferShowReason> OfferShowReason;

	// The price goes straight to a label; the purchase state goes through a setter.
	SHOWN_WITH(PopupViewModelBase, (Price, PriceLabel), IsPurchaseProcessing)
};

} // namespace rooftop
