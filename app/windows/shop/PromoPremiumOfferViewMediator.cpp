/*
 * Fills the popup of one premium offer, with the offer id in Window choosing both the look and the
 * price. CanShow refuses when there is no id and throws when the id has no look. Fill relies on
 * that: it looks the visual config up again and dereferences it unchecked, so it must run only for
 * an id that CanShow has accepted.
 */
#include "app/windows/shop/PromoPremiumOfferViewMediator.h"

#include "app/windows/shop/AmountInOffer.h"
#include "app/windows/shop/PriceTexts.h"
#include "base/Errors.h"
#include "base/text/Format.h"
#include "game/core/IAssetDatabase.h"
#include "metagame/config/Lookup.h"
#include "metagame/info/IPromoPremiumVisualInfo.h"
#include "metagame/rules/promotions/IPromoPremiumOfferService.h"
#include "metagame/rules/shop/IOfferService.h"
#include "metagame/rules/shop/Offer.h"

namespace rooftop {

bool PromoPremiumOfferViewMediator::CanShow()
{
	if (Window.OfferId.IsMissingOrEmpty())
		return false;
	// No id just means there is nothing to show, but an id without a look is an error in the
	// configuration, so it is thrown and not hidden behind false.
	if (!_looks.FindVisualConfig(Window.OfferId))
		throw ConfigurationException(Format("The offer {0} has no popup of its own", Window.OfferId));
	return true;
}

OfferShowing PromoPremiumOfferViewMediator::Asked() const { return {Window.OfferId.View(), Window.Reason}; }

void PromoPremiumOfferViewMediator::Fill()
{
	ShowLook(*_looks.FindVisualConfig(Window.OfferId));
	PriceTexts(_offers.Get(Window.OfferId).Price(), _purchases).ShowIn(Window);
	_offers.LogShow(Window.OfferId, Window.Reason);
}

void PromoPremiumOfferViewMediator::ShowLook(const IPromoPremiumVisualInfo& look)
{
	Window.BackgroundSprite = _assets.GetSprite(look.BackgroundSpriteId);
	// A look without a title picture resets the sprite, while one without a title key leaves the
	// key that Window already has.
	Window.TitleSprite = look.TitleSpriteId.IsMissingOrEmpty() ? SpriteAssetId() : _assets.GetSprite(look.TitleSpriteId);
	if (!look.LocalizedTitleKey.IsMissingOrEmpty())
		Window.LocalizedTitleKey = look.LocalizedTitleKey;
	Window.TitleColor = look.TitleTextColor;
	// The items below are appended, so without this a second Fill would show them twice.
	Window.DescriptionItems.clear();
	const int amount = AmountInOffer(_offers, Window.OfferId);
	for (const IDescriptionItem& item : Records(look.DescriptionItems))
		Window.DescriptionItems.push_back({_assets.GetSprite(item.Icon), item.LabelKey, look.DescriptionBackgroundColor,
			item.BackgroundSize, item.IconSize, amount});
	Window.OfferVisualTemplate = _assets.GetGameObject(look.OfferVisualId);
	// Comes last, so that whatever it starts finds all the fields above already set.
	Window.SetupVisuals.Execute();
}

} // namespace rooftop
