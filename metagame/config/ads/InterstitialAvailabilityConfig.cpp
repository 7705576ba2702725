/*
 * Lists the fields that describe the general rules for interstitials and the overrides of single
 * placements.
 */
#include "metagame/config/ads/InterstitialAvailabilityConfig.h"

namespace rooftop {

DESCRIBE(PlacementOverrideConfig, PlacementName, CampaignLevelRequired, ShowInBattle)
DESCRIBE(InterstitialAvailabilityConfig, CampaignLevelRequired, ShowInBattle, PlacementOverrides)

} // namespace rooftop
