/*
 * Reaches the event's settings through two parts that may be missing.
 */
#include "metagame/config/settings/GoodPerformanceDetectedEventConfiguration.h"

#include "metagame/config/GameConfig.h"
#include "metagame/config/IGameConfigProvider.h"
#include "metagame/config/Lookup.h"

namespace rooftop {

const GoodPerformanceDetectedEventConfig& GoodPerformanceDetectedEventConfiguration::Config() const
{
	// The inner Need comes first, as the event can only be looked up in Analytics that exist. Each
	// names its own part.
	return Need(Need(_provider.Get().Analytics, "Analytics").GoodPerformanceDetectedEvent,
		"GoodPerformanceDetectedEvent");
}

} // namespace rooftop
