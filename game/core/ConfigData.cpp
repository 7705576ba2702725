#include "game/core/ConfigData.h"

#include "game/analytics/AttributionEventsConfig.h"
#include "game/combat/ImpactEffectsSettings.h"
#include "metagame/config/GameConfig.h"
#include "metagame/config/settings/ForceUpdateConfig.h"
#include "studio/online/ServiceData.h"

namespace rooftop {

DESCRIBE(ConfigData, ServiceData, AttributionEventsConfig, GameConfig, ForceUpdateConfig, ImpactEffectsSettings)

} // namespace rooftop
