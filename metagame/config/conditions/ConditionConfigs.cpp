/*
 * Lists the fields that describe three conditions: two on the campaign level and one on unique
 * content.
 */
#include "metagame/config/conditions/ConditionConfigs.h"

namespace rooftop {

DESCRIBE(CampaignLevelEqualsConditionConfig, Level, CountSideMissions)
DESCRIBE(CampaignLevelGreaterConditionConfig, RequiredCampaignLevel, CountSideMissions)
DESCRIBE(HasUniqueContentObtainedConditionConfig, Content, ReturnTrueIfNotObtained)

} // namespace rooftop
