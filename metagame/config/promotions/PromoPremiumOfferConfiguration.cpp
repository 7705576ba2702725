/*
 * Picks premium offers from the current game config. An occasion selects an entry of each offer,
 * the condition service decides on that entry, and the ids that remain can be passed to
 * FindVisual.
 */
#include "metagame/config/promotions/PromoPremiumOfferConfiguration.h"

#include "metagame/config/GameConfig.h"
#include "metagame/config/IGameConfigProvider.h"
#include "metagame/config/Lookup.h"
#include "metagame/config/conditions/IConditionConfig.h"
#include "metagame/config/conditions/IConditionService.h"
#include "metagame/config/promotions/PromoPremiumOfferConfig.h"

namespace rooftop {

const IPromoPremiumVisualInfo* PromoPremiumOfferConfiguration::FindVisual(OfferId offerId) const
{
	const PromoPremiumOfferConfig* offer =
		FindFirst(_provider.Get().PromoPremiumOfferSetConfig, &PromoPremiumOfferConfig::OfferId, offerId);
	// An unknown offer gives null. Otherwise the pointer leads into the config, and the caller
	// does not own it.
	return offer ? offer->Visual.Get() : nullptr;
}

std::vector<OfferId> PromoPremiumOfferConfiguration::FindAvailableOfferIds(
	OfferShowReason offerShowReason) const
{
	auto holds = [&](const IConditionConfig& condition) { return _conditionService.Check(condition); };
	std::vector<OfferId> available;
	for (const PromoPremiumOfferConfig& offer : Records(_provider.Get().PromoPremiumOfferSetConfig))
	{
		const PromoPremiumOfferShowConditionConfig* show =
			FindFirst(offer.ShowConditions, &PromoPremiumOfferShowConditionConfig::ShowReason, offerShowReason);
		// An offer without an entry for this occasion is left out. An entry with no conditions
		// lets its offer through, as all_of is true for an empty list.
		if (show && std::ranges::all_of(Records(show->ConditionConfigs), holds))
			available.push_back(offer.OfferId);
	}
	return available;
}

// Neither occasions nor conditions are looked at here, and the ids keep the order of the config.
std::vector<OfferId> PromoPremiumOfferConfiguration::GetAllOfferIds() const
{
	std::vector<OfferId> ids;
	for (const PromoPremiumOfferConfig& offer : Records(_provider.Get().PromoPremiumOfferSetConfig))
		ids.push_back(offer.OfferId);
	return ids;
}

} // namespace rooftop
