/*
 * Checks the promotion parts of a game config and reports to a ConfigCheck. What must hold goes
 * through Require or Unique, and what is merely unwise is wrapped in Advise. Several rules here
 * exist because of how the lookups in the configuration classes search.
 */
#include "metagame/config/ConfigCheck.h"
#include "metagame/config/GameConfig.h"
#include "metagame/config/conditions/ConditionConfigs.h"
#include "metagame/config/missions/ArenaConfig.h"
#include "metagame/config/missions/ArenaSetConfig.h"
#include "metagame/config/promotions/CommunityLinkConfig.h"
#include "metagame/config/promotions/PremiumSubscriptionConfig.h"
#include "metagame/config/promotions/PromoCharacterConfig.h"
#include "metagame/config/promotions/PromoNoAdsConfig.h"
#include "metagame/config/promotions/PromoPremiumOfferConfig.h"
#include "metagame/config/promotions/RateUsConfig.h"
#include "metagame/contents/ContentItem.h"
#include "metagame/contents/ResourceContent.h"

namespace rooftop {

// The game takes the player there before anything is offered.
static bool LeadsIntoArena(const GameConfig& config, int campaignLevel)
{
	// Looks just at the outermost condition of an arena: one of another type makes the cast null
	// and is passed over. Without an arena set the answer is false.
	if (config.ArenaSet)
		for (const ArenaConfig& arena : Records(config.ArenaSet->Items))
			if (const auto* at = dynamic_cast<const CampaignLevelEqualsConditionConfig*>(arena.NeedArenaLoadCondition.Get()))
				if (at->Level == campaignLevel)
					return true;
	return false;
}

void CheckPromotions(const GameConfig& config, ConfigCheck& check)
{
	// Both fields serve as search keys in PromoCharactersConfiguration, so neither may repeat.
	check.Unique(config.PromoCharacterSet, &PromoCharacterConfig::CampaignLevel);
	check.Unique(config.PromoCharacterSet, &PromoCharacterConfig::OfferId);
	for (const PromoCharacterConfig& offer : Records(config.PromoCharacterSet))
		check.Advise(!LeadsIntoArena(config, offer.CampaignLevel), offer.CampaignLevel,
			"An arena takes the player away at this level, so he would never see the offer.");
	check.Part(config.PromoNoAds);
	check.Part(config.PremiumSubscription, [&](const PremiumSubscriptionConfig& subscription) {
		// Zero is reported as well as anything negative.
		check.Require(subscription.DailyRewardTimerMinutes > 0, subscription.DailyRewardTimerMinutes,
			"The next reward would never come.");
		check.Part(subscription.DailyReward, [&](const ContentItem& reward) {
			check.Part(reward.Content, [&](const IContent& content) {
				// The cast gives null for content that is no ResourceContent, and so the demand
				// fails.
				check.Require(dynamic_cast<const ResourceContent*>(&content), reward.Content,
					"The subscription's offer can only tell of a resource.");
			});
		});
	});
	// Advice, since FindVisual copes with a repeated id by taking the first record.
	// FindAvailableOfferIds, though, could then list the same id twice.
	check.Advise([&] { check.Unique(config.PromoPremiumOfferSetConfig, &PromoPremiumOfferConfig::OfferId); });
	for (const PromoPremiumOfferConfig& offer : Records(config.PromoPremiumOfferSetConfig))
	{
		check.Advise([&] {
			check.NotEmpty(offer.ShowConditions); // or else it is never shown
			// A second entry for the same reason would have no effect, because
			// FindAvailableOfferIds stops at the first.
			check.Unique(offer.ShowConditions, &PromoPremiumOfferShowConditionConfig::ShowReason);
		});
		check.Part(offer.Visual);
	}
	check.Part(config.RateUs);
	check.Part(config.CommunityLink, [&](const CommunityLinkConfig& links) { check.Part(links.Reward); });
}

} // namespace rooftop
