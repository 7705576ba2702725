#include "app/analytics/AttributionBootstrapper.h"

#include "app/analytics/AttributionAnalytics.h"
#include "game/analytics/AttributionEventsConfig.h"
#include "studio/TechFunnelLogger.h"

namespace rooftop {

DESCRIBE_DERIVED(AttributionBootstrapper, Component, Events)

void AttributionBootstrapper::WhenCreated()
{
	TechFunnelLogger::WriteEvent("InitializeAttribution.Begin");
	AttributionAnalytics::Current().Initialize(Events);
	TechFunnelLogger::WriteEvent("InitializeAttribution.End");
}

} // namespace rooftop
