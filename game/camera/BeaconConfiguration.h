#pragma once

#include "base/maths/Curve.h"
#include "base/records/Describe.h"
#include "game/missions/IndicatorType.h"

namespace rooftop {

class Beacon;

// How high a column of light stands over one kind of place. Distances are metres to the player, heights scales of the
// column.
struct BeaconConfig
{
	rooftop::IndicatorType IndicatorType = IndicatorType::Fight;
	float MinDistance = 0;
	float MaxDistance = 1;
	float MinHeight = 0;
	float MaxHeight = 1;
	Curve AltitudeCurve; // how much of `MaxHeight` is added to `MinHeight`, by the square of the distance

	DESCRIBED(BeaconConfig)
};

struct BeaconSetConfig
{
	List<Owned<BeaconConfig>> BeaconConfigs = Empty;

	DESCRIBED(BeaconSetConfig)
};

struct BeaconConfiguration
{
	std::shared_ptr<const BeaconSetConfig> BeaconConfigs;
	std::shared_ptr<const Beacon> BeaconTemplate;
	List<IndicatorType> ExcludeFromMissions = Empty; // places of these kinds never have a column of light

	const BeaconConfig& GetBeaconInfo(IndicatorType type) const; // throws for a kind that isn't authored

	DESCRIBED(BeaconConfiguration)
};

} // namespace rooftop
