#pragma once

#include "base/ids/OfferId.h"
#include "base/text/TextAnchor.h"
#include "metagame/core/OrderingInShopCategory.h"
#include "metagame/core/RegularShopProductSize.h"
#include "ui/core/ComponentViewModelBase.h"
#include "ui/shop/DescriptionItemModel.h"
#include "ui/widgets/ProcessingButtonViewModel.h"

#include <string>
#include <vector>

namespace rooftop {

enum class ShopProductType
{
	Ads = 0, // for watching an ad
	InApp = 1,
};

// Something that the shop gives. Only properties may change while it is shown.
struct AbstractShopProductViewModel : ComponentViewModelBase
{
	Property<std::string> Cost; // empty until it is known
	rooftop::OfferId OfferId;
	Color FrameColor;
	SpriteAssetId PriceButtonSprite;
	SpriteAssetId ContentCollectedPreview;
	int ResourceAmount = 0;
	LocalizationId LocalizedLabelKey;
	LocalizationId LocalizedPriceKey;
	LocalizationId LocalizedPriceInfoKey;
	bool HasDiscount = false;
	std::string Discount;
	std::string FullPrice; // before the discount
	rooftop::OrderingInShopCategory OrderingInShopCategory = rooftop::OrderingInShopCategory::Left;
	Property<bool> IsPurchaseProcessing;
	NotifyCommand<rooftop::OfferId> TryBuy;

protected:
	AbstractShopProductViewModel() = default;
};

struct RegularShopProductViewModel : AbstractShopProductViewModel
{
	ShopProductType Type = ShopProductType::Ads;
	SpriteAssetId ContentPreview;
	bool IsCollected = false; // and can't be had again yet
	RegularShopProductSize Size = RegularShopProductSize::Small;
	LocalizationId LocalizedOfferDescriptionKey;
	LocalizationId LocalizedStickyNoteKey;
	SpriteAssetId BackgroundSprite;
	Property<std::string> AdsTimer; // until it can be had again
	ProcessingButtonViewModel WatchAdButton;
	ActionCommand UpdateTimerWrapper; // `IsCollected` has changed
};

struct PremiumShopProductViewModel : AbstractShopProductViewModel
{
	std::shared_ptr<const SceneObject> Preview;
	TextAnchor DescriptionKeysAnchor = TextAnchor::UpperLeft;
	std::vector<DescriptionItemModel> OfferDescriptions;
	Color EdgeColorFirst;
	Color EdgeColorSecond;
	Color VfxSideUpColorStart;
	Color VfxSideUpColorEnd;
	Color VfxSidesColorStart;
	Color VfxSidesColorEnd;
};

} // namespace rooftop
