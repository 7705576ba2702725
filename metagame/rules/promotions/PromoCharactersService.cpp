/*
 * Offers a configured hero after a mission at certain campaign levels. The configuration gives the
 * hero and the offer id for a level, and the offer service can still hide the offer.
 */
#include "metagame/rules/promotions/PromoCharactersService.h"

#include "metagame/config/features/GameFeaturesConfig.h"
#include "metagame/config/features/IGameFeaturesConfiguration.h"
#include "metagame/config/heroes/ICharacterConfiguration.h"
#include "metagame/config/promotions/IPromoCharactersConfiguration.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/heroes/ICharacterProvider.h"
#include "metagame/rules/shop/IOfferService.h"
#include "metagame/state/GameState.h"
#include "metagame/state/PromoCharactersState.h"

namespace rooftop {

bool PromoCharactersService::CanShowOffer(int campaignLevel, OfferShowReason reason) const
{
	return _features.Get().IsInAppPurchaseEnabled
		&& (reason == OfferShowReason::MissionComplete || reason == OfferShowReason::Cheats)
		&& _configuration.HasOffer(campaignLevel)
		&& _heroConfiguration.IsExists(_configuration.GetOfferCharacterId(campaignLevel))
		&& !_offers.NeedToHide(GetOfferId(campaignLevel));
}

void PromoCharactersService::ShowOffer(int campaignLevel, OfferShowReason reason)
{
	// Cheats can bring up the offer, but only a showing after a mission is logged.
	if (reason != OfferShowReason::MissionComplete)
		return;
	Map<int, CharacterId>& log = _storage.Get().PromoCharacters->ShowLog;
	// The first hero shown at a level stays in the log, even if the configuration names another
	// one for that level later.
	if (!log.Contains(campaignLevel))
		log.Add(campaignLevel, _configuration.GetOfferCharacterId(campaignLevel));
	_storage.Save();
}

OfferId PromoCharactersService::GetOfferId(int campaignLevel) const { return _configuration.GetOfferId(campaignLevel); }

std::shared_ptr<Character> PromoCharactersService::GetOfferCharacter(int campaignLevel) const
{
	return _heroes.Get(_configuration.GetOfferCharacterId(campaignLevel));
}

} // namespace rooftop
