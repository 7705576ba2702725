/*
 * Names the fields that make up the description of PromoNoAdsConfig.
 */
#include "metagame/config/promotions/PromoNoAdsConfig.h"

namespace rooftop {

DESCRIBE(PromoNoAdsConfig, OfferId, CampaignPlusSideLevelRequired, InterstitialStep, DailyShowCount)

} // namespace rooftop
