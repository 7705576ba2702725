#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// Which roads a kind of car may use, told by the crossings between which they run. Every road is open without a route:
//
//     { "$type": "RoadSystemMask", "Route": ["Market", "Harbour", "Station"] }
struct RoadSystemMask
{
	List<std::string> Route; // as a car passes them
	List<int> Lanes;         // of those roads, 0 in the middle of the street; all of them without any
	List<std::shared_ptr<const RoadSystemMask>> Without; // what is left to others; see Subtract

	bool IsLaneAvailable(std::string_view from, std::string_view to, int lane) const;

	// A new one that leaves out whatever is open to the other.
	static std::shared_ptr<const RoadSystemMask> Subtract(
		const RoadSystemMask& mask, std::shared_ptr<const RoadSystemMask> other);

	DESCRIBED(RoadSystemMask)
};

} // namespace rooftop
