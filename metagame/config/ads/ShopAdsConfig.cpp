/*
 * Lists the fields that describe the shop's chest for an ad.
 */
#include "metagame/config/ads/ShopAdsConfig.h"

namespace rooftop {

DESCRIBE(ShopAdsConfig, CooldownMinutes, Offer)

} // namespace rooftop
