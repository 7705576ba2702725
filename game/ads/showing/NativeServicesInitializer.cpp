/*
 * Starts the ads service between two funnel events. The second marks that Initialize returned, not
 * that ads are ready.
 */
#include "game/ads/showing/NativeServicesInitializer.h"

#include "game/ads/IAdsService.h"
#include "studio/TechFunnelLogger.h"

namespace rooftop {

void NativeServicesInitializer::InitializeServices()
{
	TechFunnelLogger::WriteEventOnes("InitializeAdService.Begin");
	_ads.Initialize();
	TechFunnelLogger::WriteEventOnes("InitializeAdService.End");
}

} // namespace rooftop
