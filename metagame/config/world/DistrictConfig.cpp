/*
 * Describes the district record, including the fields inherited from IDistrictInfo.
 */
#include "metagame/config/world/DistrictConfig.h"

namespace rooftop {

DESCRIBE(DistrictConfig, Id, CampaignLevelRequiredForUnlock, FontColor, LocalizedNameKey, ActiveIconId,
	DisableIconId, GlowIconId)

} // namespace rooftop
