#include "game/flow/FreePlayStatusConfig.h"

namespace rooftop {

DESCRIBE(FreePlayStatusConfig, NotFreePlayUnitAttributes, FreePlayScenes, NotFreePlayCampaignMissionTypes, NotFreePlayViews)

} // namespace rooftop
