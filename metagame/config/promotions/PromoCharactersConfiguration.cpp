/*
 * Finds promo character records in the current game config, by campaign level or by offer id. A
 * caller asks HasOffer first, since the getters by level treat a missing record as an error.
 */
#include "metagame/config/promotions/PromoCharactersConfiguration.h"

#include "base/AssertUtils.h"
#include "metagame/config/GameConfig.h"
#include "metagame/config/IGameConfigProvider.h"
#include "metagame/config/Lookup.h"
#include "metagame/config/promotions/PromoCharacterConfig.h"

namespace rooftop {

bool PromoCharactersConfiguration::HasOffer(int campaignLevel) const
{
	// The search result turns into a bool: a level without a record gives false.
	return FindSingle(_provider.Get().PromoCharacterSet, &PromoCharacterConfig::CampaignLevel, campaignLevel);
}

CharacterId PromoCharactersConfiguration::GetOfferCharacterId(int campaignLevel) const
{
	return GetPromoCharacterConfig(campaignLevel).CharacterId;
}

OfferId PromoCharactersConfiguration::GetOfferId(int campaignLevel) const
{
	return GetPromoCharacterConfig(campaignLevel).OfferId;
}

int PromoCharactersConfiguration::GetCampaignLevel(OfferId offerId) const
{
	// Comes before the search, so that an empty id is not reported as a missing record.
	AssertUtils::NotEmpty(offerId, "offerId");
	return Found<InvalidOperationException>(
		FindSingle(_provider.Get().PromoCharacterSet, &PromoCharacterConfig::OfferId, offerId),
		"Can't find {0} for offerId {1}", "PromoCharacterConfig", offerId).CampaignLevel;
}

const PromoCharacterConfig& PromoCharactersConfiguration::GetPromoCharacterConfig(int campaignLevel) const
{
	// Bound by reference, so the list is not copied, and the returned record is part of the
	// config.
	const List<Owned<PromoCharacterConfig>>& promotions = _provider.Get().PromoCharacterSet;
	return Found(FindFirst(promotions, &PromoCharacterConfig::CampaignLevel, campaignLevel),
		"Can't find {0} for campaign level {1}", "PromoCharacterConfig", campaignLevel);
}

} // namespace rooftop
