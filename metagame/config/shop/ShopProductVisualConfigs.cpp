/*
 * Lists the fields of the visual records for regular cards, premium cards and the items of a
 * premium description. Both kinds of card have the fields from OrderingInShopCategory to
 * LocalizedPriceInfoKey in common; what comes before them is specific to each kind.
 */
#include "metagame/config/shop/ShopProductVisualConfigs.h"

namespace rooftop {

DESCRIBE(RegularShopProductVisualConfig, Size, BackgroundSpriteId, ContentPreviewId,
	LocalizedOfferDescriptionKey, LocalizedStickyNoteKey, OrderingInShopCategory, FrameColor,
	PriceButtonSpriteId, LocalizedLabelKey, LocalizedPriceKey, LocalizedPriceInfoKey)
DESCRIBE(PremiumShopProductVisualConfig, Preview, DescriptionKeysAnchor, Descriptions, EdgeColorFirst,
	EdgeColorSecond, VfxSideUpColorStart, VfxSideUpColorEnd, VfxSidesColorStart, VfxSidesColorEnd,
	OrderingInShopCategory, FrameColor, PriceButtonSpriteId, LocalizedLabelKey, LocalizedPriceKey,
	LocalizedPriceInfoKey)
DESCRIBE(ShopPremiumDescriptionItem, Icon, LabelKey, BackgroundColor, BackgroundSize, IconSize)

} // namespace rooftop
