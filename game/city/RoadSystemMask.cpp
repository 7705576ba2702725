/*
 * Tells whether a lane is open: its two crossings must follow each other in the route, the lane
 * must be listed, and none of the subtracted masks may open it as well.
 */
#include "game/city/RoadSystemMask.h"

#include <algorithm>

namespace rooftop {

DESCRIBE(RoadSystemMask, Route, Lanes, (Without, NotSaved))

bool RoadSystemMask::IsLaneAvailable(std::string_view from, std::string_view to, int lane) const
{
	bool isOnRoute = Route.IsEmpty();
	// Direction counts: Market, Harbour opens the way to Harbour but not back. A route of one
	// crossing opens nothing.
	for (int i = 1; i < Route.Count() && !isOnRoute; ++i)
		isOnRoute = Route[i - 1] == from && Route[i] == to;
	return isOnRoute && (Lanes.IsEmpty() || std::ranges::find(Lanes, lane) != Lanes.end())
		&& std::ranges::none_of(Without, [&](const auto& other) { return other->IsLaneAvailable(from, to, lane); });
}

std::shared_ptr<const RoadSystemMask> RoadSystemMask::Subtract(
	const RoadSystemMask& mask, std::shared_ptr<const RoadSystemMask> other)
{
	auto rest = std::make_shared<RoadSystemMask>(mask);
	rest->Without.Add(std::move(other));
	return rest;
}

} // namespace rooftop
