/*
 * Lists the fields of ForceUpdateConfig for its record description.
 */
#include "metagame/config/settings/ForceUpdateConfig.h"

namespace rooftop {

DESCRIBE(ForceUpdateConfig, IsActive, CampaignLevelRequired, RequiredUpdateVersion, CooldownHours, CanSkip)

} // namespace rooftop
