/*
 * Turns a product of the shop into a view model. The dynamic type of the product's visual config
 * decides which kind of card is made. CreateRegular and CreatePremium set only what is special to
 * their kind, and Create then adds what both share: the offer id, texts, amount, frame and price.
 * A new kind of card needs a branch in Create, or its products end in an exception.
 */
#include "app/windows/shop/ShopProductViewModelFactory.h"

#include "app/windows/shop/AmountInOffer.h"
#include "app/windows/shop/PriceTexts.h"
#include "base/Errors.h"
#include "base/text/Format.h"
#include "game/core/IAssetDatabase.h"
#include "metagame/config/Lookup.h"
#include "metagame/info/IPremiumShopProductVisualInfo.h"
#include "metagame/info/IRegularShopProductVisualInfo.h"
#include "metagame/rules/shop/ShopProduct.h"
#include "ui/shop/ShopProductViewModels.h"

namespace rooftop {

std::shared_ptr<AbstractShopProductViewModel> ShopProductViewModelFactory::Create(const ShopProduct& product) const
{
	const IShopProductVisualInfo& look = product.VisualInfo();
	const int amount = AmountInOffer(_offers, product.OfferId());
	// Empty only until the branches below: each of them either makes a card or throws, so the code
	// after them can use it unchecked.
	std::shared_ptr<AbstractShopProductViewModel> card;
	// The order matters only for a config that is both kinds: it would become a regular card.
	if (const auto* regular = dynamic_cast<const IRegularShopProductVisualInfo*>(&look))
		card = CreateRegular(*regular, product.ForAd());
	else if (const auto* premium = dynamic_cast<const IPremiumShopProductVisualInfo*>(&look))
		card = CreatePremium(*premium, amount);
	else
		throw NotImplementedException(Format("The shop visual config type {0} is not supported", KindName(look)));

	// Set through the base type, so these fields are filled the same way whichever branch made the
	// card.
	card->OfferId = product.OfferId();
	card->LocalizedLabelKey = look.LocalizedLabelKey;
	card->LocalizedPriceKey = look.LocalizedPriceKey;
	card->LocalizedPriceInfoKey = look.LocalizedPriceInfoKey;
	card->ResourceAmount = amount;
	card->FrameColor = look.FrameColor;
	card->PriceButtonSprite = _assets.GetSprite(look.PriceButtonSpriteId);
	card->OrderingInShopCategory = look.OrderingInShopCategory;

	// The discount, the full price and the cost come from the same PriceTexts, so they can't
	// disagree on one card.
	const PriceTexts price(product.Price(), _purchases);
	card->Cost.Set(price.Price);
	card->HasDiscount = price.HasDiscount();
	card->Discount = price.Discount;
	card->FullPrice = price.FullPrice;
	return card;
}

std::shared_ptr<AbstractShopProductViewModel> ShopProductViewModelFactory::CreateRegular(
	const IRegularShopProductVisualInfo& look, bool forAd) const
{
	auto card = std::make_shared<RegularShopProductViewModel>();
	// Depends on the product and not on its look: the same visual config gives an ad card or a
	// paid one.
	card->Type = forAd ? ShopProductType::Ads : ShopProductType::InApp;
	card->Size = look.Size;
	card->LocalizedOfferDescriptionKey = look.LocalizedOfferDescriptionKey;
	card->LocalizedStickyNoteKey = look.LocalizedStickyNoteKey;
	card->BackgroundSprite = _assets.GetSprite(look.BackgroundSpriteId);
	// For the chest this is only a first value, which PrepareForAd in the shop's mediator
	// replaces.
	card->ContentPreview = _assets.GetSprite(look.ContentPreviewId);
	return card;
}

std::shared_ptr<AbstractShopProductViewModel> ShopProductViewModelFactory::CreatePremium(
	const IPremiumShopProductVisualInfo& look, int amount) const
{
	auto card = std::make_shared<PremiumShopProductViewModel>();
	card->Preview = _assets.GetGameObject(look.Preview);
	card->DescriptionKeysAnchor = look.DescriptionKeysAnchor;
	// Each description brings its own background colour, but all of them show the one amount of
	// the offer.
	for (const IDescriptionItem& item : Records(look.Descriptions))
		card->OfferDescriptions.push_back(
			{_assets.GetSprite(item.Icon), item.LabelKey, item.BackgroundColor, item.BackgroundSize, item.IconSize, amount});
	card->EdgeColorFirst = look.EdgeColorFirst;
	card->EdgeColorSecond = look.EdgeColorSecond;
	card->VfxSideUpColorStart = look.VfxSideUpColorStart;
	card->VfxSideUpColorEnd = look.VfxSideUpColorEnd;
	card->VfxSidesColorStart = look.VfxSidesColorStart;
	card->VfxSidesColorEnd = look.VfxSidesColorEnd;
	return card;
}

} // namespace rooftop
