#pragma once

#include "base/records/Describe.h"
#include "game/city/CarType.h"

namespace rooftop {

struct CarConfiguration;
struct RoadSystemMask;

// What drives in the city, and where.
struct CarTrafficConfigurations
{
	List<std::shared_ptr<const CarConfiguration>> Cars = Empty; // the models of ordinary traffic
	float StopSignalDuration = 0;    // seconds that a light stops, and lets go
	float PrepareSignalDuration = 0; // seconds between the two
	std::shared_ptr<const RoadSystemMask> DefaultRoadMask;             // for types without one of their own
	Map<CarType, std::shared_ptr<const RoadSystemMask>> RoadMasks = Empty;

	void Check() const;

	DESCRIBED(CarTrafficConfigurations)
};

} // namespace rooftop
