/*
 * Starts attribution with the authored config when the component is created. The funnel events
 * stand on both sides of the call, so a start that breaks off leaves a Begin without an End.
 */
#include "app/analytics/AttributionBootstrapper.h"

#include "app/analytics/AttributionAnalytics.h"
#include "engine/assets/ContentRule.h"
#include "game/analytics/AttributionEventsConfig.h"
#include "studio/TechFunnelLogger.h"

namespace rooftop {

DESCRIBE_DERIVED(AttributionBootstrapper, Component, Events)
RULE(AttributionBootstrapper, Events, Needed())

void AttributionBootstrapper::WhenCreated()
{
	TechFunnelLogger::WriteEvent("InitializeAttribution.Begin");
	AttributionAnalytics::Current().Initialize(Events);
	TechFunnelLogger::WriteEvent("InitializeAttribution.End");
}

} // namespace rooftop
