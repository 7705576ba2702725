/*
 * Lists the fields of the traffic settings and throws from Check when there is no model of car to
 * drive.
 */
#include "game/city/CarTrafficConfigurations.h"

#include "game/city/CarConfiguration.h"
#include "game/city/RoadSystemMask.h"

namespace rooftop {

DESCRIBE(CarTrafficConfigurations, Cars, StopSignalDuration, PrepareSignalDuration, DefaultRoadMask, RoadMasks)

void CarTrafficConfigurations::Check() const
{
	if (Cars.IsEmpty())
		throw FormatException("Traffic needs a model of car.");
}

} // namespace rooftop
