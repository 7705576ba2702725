/*
 * Lists the one field that describes the skill screen's ads.
 */
#include "metagame/config/ads/SkillScreenAdsConfig.h"

namespace rooftop {

DESCRIBE(SkillScreenAdsConfig, CooldownMinutes)

} // namespace rooftop
