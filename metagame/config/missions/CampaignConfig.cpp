/*
 * Names the fields of the campaign records for DESCRIBE.
 */
#include "metagame/config/missions/CampaignConfig.h"

namespace rooftop {

DESCRIBE(CampaignChainOverrideConfig, CampaignMissionChainId, IsSideMissionsEnabledOnComplete)
DESCRIBE(CampaignConfig, CampaignChainOverrideSet)

} // namespace rooftop
