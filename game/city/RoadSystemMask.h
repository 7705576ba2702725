#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// Which roads a kind of car may use, told by the crossings between which they run. Every road is open without a route:
//
//     { "$type": "RoadSystemMask", "Route": ["Market", "Harbour", "Station"] }
struct RoadSystemMask
{
	List<std::string> Route; // the crossings, in the order in which a car passes them
	List<int> Lanes;         // the lanes of those roads, 0 in the middle of the street; none means all
	List<std::shared_ptr<const RoadSystemMask>> Without; // roads that are left to others; see `Subtract`

	bool IsLaneAvailable(std::string_view from, std::string_view to, int lane) const;

	// Makes a mask without the lanes that are open to the other one.
	static std::shared_ptr<const RoadSystemMask> Subtract(
		const RoadSystemMask& mask, std::shared_ptr<const RoadSystemMask> other);

	DESCRIBED(RoadSystemMask)
};

} // namespace rooftop
