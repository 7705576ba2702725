/*
 * Fills a mission indicator signal from a mission by passing four of its values to the other
 * constructor.
 */
#include "game/signals/IndicatorSignals.h"

#include "game/missions/IMissionInfo.h"

namespace rooftop {

ShowMissionIndicatorSignal::ShowMissionIndicatorSignal(const IMissionInfo& mission)
	: ShowMissionIndicatorSignal(mission.MissionStartPoint(), mission.IndicatorType(), mission.Family(),
		mission.Type())
{
}

} // namespace rooftop
