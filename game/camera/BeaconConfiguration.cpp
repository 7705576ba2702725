/*
 * Describes the authored settings of beacons, and finds the config for one kind of place.
 */
#include "game/camera/BeaconConfiguration.h"

#include "engine/assets/ContentRule.h"
#include "game/camera/beacons/Beacon.h"
#include "metagame/config/Lookup.h"

namespace rooftop {

DESCRIBE(BeaconConfig, IndicatorType, MinDistance, MaxDistance, MinHeight, MaxHeight, AltitudeCurve)
DESCRIBE(BeaconSetConfig, BeaconConfigs)
DESCRIBE(BeaconConfiguration, BeaconConfigs, BeaconTemplate, ExcludeFromMissions)
RULE(BeaconConfig, IndicatorType, DefinesOnly("beacon for"))
RULE(BeaconConfiguration, BeaconConfigs, Needed())
RULE(BeaconConfiguration, BeaconTemplate, Needed())

const BeaconConfig& BeaconConfiguration::GetBeaconInfo(IndicatorType type) const
{
	// Without a set of configs the search is skipped and info stays null, so a missing set and a
	// missing kind both end in the same error from Found.
	BeaconConfig* info = BeaconConfigs ? FindSingle(BeaconConfigs->BeaconConfigs, &BeaconConfig::IndicatorType, type) : nullptr;
	return Found(info, "Can't find {0} for beacon type: {1}", "IBeaconInfo", type);
}

} // namespace rooftop
