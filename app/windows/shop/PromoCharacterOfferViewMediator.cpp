/*
 * Offers the hero that the promotion service assigns to the window's campaign level. The level and
 * the reason are read from the window at each step, so they must be set before it is shown and
 * stay the same until Fill is done.
 */
#include "app/windows/shop/PromoCharacterOfferViewMediator.h"

#include "app/windows/shop/PriceTexts.h"
#include "game/core/IAssetDatabase.h"
#include "metagame/rules/heroes/Character.h"
#include "metagame/rules/promotions/IPromoCharactersService.h"
#include "metagame/rules/shop/IOfferService.h"
#include "metagame/rules/shop/Offer.h"

namespace rooftop {

bool PromoCharacterOfferViewMediator::CanShow()
{
	return _promotion.CanShowOffer(Window.CampaignLevel, Window.OfferShowReason);
}

OfferShowing PromoCharacterOfferViewMediator::Asked() const
{
	return {_promotion.GetOfferId(Window.CampaignLevel).View(), Window.OfferShowReason};
}

void PromoCharacterOfferViewMediator::Fill()
{
	PriceTexts(_offers.Get(_promotion.GetOfferId(Window.CampaignLevel)).Price(), _purchases).ShowIn(Window);
	const std::shared_ptr<const Character> hero = _promotion.GetOfferCharacter(Window.CampaignLevel);
	Window.HeroSprite.Set(_assets.GetSprite(hero->PromoCharacterIconId()));
	// The service hears of the showing last, after price and picture are set.
	_promotion.ShowOffer(Window.CampaignLevel, Window.OfferShowReason);
}

} // namespace rooftop
