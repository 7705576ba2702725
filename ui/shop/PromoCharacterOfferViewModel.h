#pragma once

#include "base/ids/SpriteAssetId.h"
#include "metagame/core/OfferShowReason.h"
#include "ui/core/PopupViewModelBase.h"

#include <string>

namespace rooftop {

// Offers a hero for money.
struct PromoCharacterOfferViewModel : PopupViewModelBase
{
	Property<std::string> Price;
	Property<bool> HasDiscount;
	Property<std::string> Discount;
	Property<std::string> FullPrice;
	Property<SpriteAssetId> HeroSprite;
	Property<bool> IsPurchaseProcessing;
	int CampaignLevel = 0; // the offer is the one that is authored for this level
	rooftop::OfferShowReason OfferShowReason = rooftop::OfferShowReason::Startup;
	ActionCommand Close;
	ActionCommand Buy;

	SHOWN_WITH(PopupViewModelBase, (Price, PriceLabel), (HasDiscount, DiscountWrapper), (Discount, DiscountLabel),
		(FullPrice, FullPriceLabel), (HeroSprite, HeroImage), IsPurchaseProcessing)
};

} // namespace rooftop
