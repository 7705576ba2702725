/*
 * Holds what a popup for a paid offer shows, together with the commands it runs. The properties
 * can change while the popup is open. The plain fields announce no change of their own, so they
 * have to be filled before SetupVisuals is executed.
 */
#pragma once

#include "base/ids/LocalizationId.h"
#include "base/ids/OfferId.h"
#include "base/ids/SpriteAssetId.h"
#include "base/maths/Color.h"
#include "metagame/core/OfferShowReason.h"
#include "ui/core/PopupViewModelBase.h"
#include "ui/shop/DescriptionItemModel.h"

#include <string>
#include <vector>

namespace rooftop {

class SceneObject;

// A special offer for money. `Reason` tells why it comes up now.
struct PromoPremiumOfferViewModel : PopupViewModelBase
{
	ActionCommand SetupVisuals; // the look below has been set
	Property<std::string> Price;
	Property<bool> HasDiscount;
	Property<std::string> Discount;
	Property<std::string> FullPrice;
	Property<bool> IsPurchaseProcessing;
	// The type is written with its namespace because the member of the same name hides it within
	// this struct.
	rooftop::OfferId OfferId;
	ActionCommand Close;
	ActionCommand Buy;
	std::shared_ptr<const SceneObject> OfferVisualTemplate;
	SpriteAssetId BackgroundSprite;
	SpriteAssetId TitleSprite;
	LocalizationId LocalizedTitleKey;
	std::vector<DescriptionItemModel> DescriptionItems;
	Color TitleColor;
	OfferShowReason Reason = OfferShowReason::Startup;

	SHOWN_WITH(PopupViewModelBase, SetupVisuals, (Price, PriceLabel), (HasDiscount, DiscountWrapper),
		(Discount, DiscountLabel), (FullPrice, FullPriceLabel), IsPurchaseProcessing)
};

} // namespace rooftop
