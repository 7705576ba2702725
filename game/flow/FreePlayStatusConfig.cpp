/*
 * Describes the four lists by field name and ties the view names to windows.
 */
#include "game/flow/FreePlayStatusConfig.h"

#include "engine/assets/ContentRule.h"

namespace rooftop {

DESCRIBE(FreePlayStatusConfig, NotFreePlayUnitAttributes, FreePlayScenes, NotFreePlayCampaignMissionTypes, NotFreePlayViews)
RULE(FreePlayStatusConfig, NotFreePlayViews, Names("window"))

} // namespace rooftop
