#include "app/analytics/Analytics.h"

#include "engine/phone/IAttribution.h"
#include "game/analytics/AttributionEventsConfig.h"
#include "studio/config/IConfigProviderService.h"

namespace rooftop {

void Analytics::ControlGroup()
{
	const AttributionEventsConfig& events = *_configs.Get<AttributionEventsConfig>();
	IAttribution::Current().TrackEvent(events.ControlGroupEventToken.View(), {});
}

} // namespace rooftop
