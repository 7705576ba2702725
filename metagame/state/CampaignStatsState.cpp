/*
 * Names the field by which the campaign statistics are described.
 */
#include "metagame/state/CampaignStatsState.h"

namespace rooftop {

DESCRIBE(CampaignStatsState, LevelInSession)

} // namespace rooftop
