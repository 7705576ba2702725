/*
 * Works out which lanes each type of car may use, and picks roads and lanes from them. OpenRoads
 * turns a mask that goes by crossing names into bits for each road, whenever a mask is set or the
 * roads of a scene arrive, so that later choices only test bits. The masks themselves stay when
 * the roads change. Those bits are found by the road's index, so roads must be activated before
 * anything asks about them.
 */
#include "game/city/roads/RoadsSystemService.h"

#include "base/random/Random.h"
#include "base/random/RandomUtility.h"
#include "base/text/Format.h"
#include "game/city/RoadSystemMask.h"
#include "game/city/CarTrafficConfigurations.h"
#include "game/city/roads/RoadSystem.h"
#include "studio/maths/Sphere.h"

#include <bit>

namespace rooftop {

int RoadMask::RandomAvailableLane() const
{
	// Each pass clears the lowest open lane, and the lowest that is left is the answer. With lanes
	// 0, 1 and 3 open (0b1011) and two passes, 0b1000 remains, which is lane 3.
	unsigned lanes = _lanes;
	for (int passed = RandomUtility::GetRandom(std::popcount(lanes)); passed > 0; --passed)
		lanes &= lanes - 1;
	return std::countr_zero(lanes);
}

RoadsSystemService::RoadsSystemService(const CarTrafficConfigurations& configurations) : _configurations(configurations)
{
	_transitionVariants.reserve(32);
	ResetMasks();
}

// --- What is open to whom

void RoadsSystemService::ActivateRoads(RoadSystem& roadSystem)
{
	_roadSystem = roadSystem;
	for (Rules& rules : _rules)
		OpenRoads(rules);
}

void RoadsSystemService::SetMask(std::shared_ptr<const RoadSystemMask> mask, CarType carType)
{
	// The lanes are worked out before anyone is told, so that a listener who asks at once gets the
	// new ones.
	Of(carType).Mask = std::move(mask);
	OpenRoads(Of(carType));
	OnMaskChanged.Tell(carType);
}

void RoadsSystemService::ResetMasks()
{
	for (const auto& [type, mask] : _configurations.RoadMasks)
		SetMask(mask, type);
}

void RoadsSystemService::ResetRightTurnPriority()
{
	for (Rules& rules : _rules)
		rules.PrefersRight = false;
}

void RoadsSystemService::ReserveRoute(std::shared_ptr<const RoadSystemMask> route)
{
	for (CarType type : {CarType::Base, CarType::Fast, CarType::Slow})
	{
		if (!Of(type).Mask)
			continue;
		SetMask(RoadSystemMask::Subtract(*Of(type).Mask, route), type);
		SetRightTurnPriority(type, true);
	}
	// The route is moved only here, because the loop above still subtracts it from the other
	// masks.
	SetMask(std::move(route), CarType::Mission);
}

void RoadsSystemService::OpenRoute(const std::shared_ptr<const RoadSystemMask>& route)
{
	// Compares the pointer, not the content. A late call for an earlier route thus leaves the
	// reservation that replaced it alone.
	if (Of(CarType::Mission).Mask != route)
		return;
	ResetMasks();
	ResetRightTurnPriority();
}

void RoadsSystemService::OpenRoads(Rules& rules) const
{
	rules.Roads.clear();
	if (!_roadSystem)
		return;
	// A type without a mask of its own goes by the default one; if that is missing too, all lanes
	// stay closed.
	const RoadSystemMask* mask = rules.Mask ? rules.Mask.get() : _configurations.DefaultRoadMask.get();
	for (const auto& road : _roadSystem->Roads())
	{
		// A closed road gets its entry as well, or else the indices of the roads behind it would
		// no longer fit.
		RoadMask& open = rules.Roads.emplace_back();
		for (int lane = 0; lane < road->LaneCount(); ++lane)
			if (mask && mask->IsLaneAvailable(road->From, road->To, lane))
				open.Open(lane);
	}
}

void RoadsSystemService::SetStopAreas(const std::vector<Sphere>& areas)
{
	if (!_roadSystem)
		return;
	for (const auto& road : _roadSystem->Roads())
		road->IsStopped = std::ranges::any_of(areas, [&](const Sphere& area) {
			// An area touches a lane just when the lane's closest point to its centre lies inside
			// it. The roadside counts as well.
			return std::ranges::any_of(road->Lanes,
				[&](const RoadLane& lane) { return area.Contains(lane.GetClosestPoint(area.Center())); });
		});
	// Mission cars pass through stop areas, so nothing changes for them.
	for (CarType type : {CarType::Base, CarType::Fast, CarType::Slow})
		OnMaskChanged.Tell(type);
}

// --- Where to go on

RoadPlace RoadsSystemService::GetNextRoad(CarType car, Road& currentRoad, int lane)
{
	// A car at the roadside has the number of the lanes, and is treated as if on the rightmost
	// lane: with two lanes, 2 becomes 1.
	lane = std::min(lane, currentRoad.LaneCount() - 1);
	_transitionVariants.clear();
	AddVariants(car, currentRoad, lane, false);
	// If no open exit may be taken from this lane, a car in the wrong lane may use those of the
	// others, rather than have nowhere to go.
	if (_transitionVariants.empty())
		AddVariants(car, currentRoad, lane, true);
	if (_transitionVariants.empty())
		return {};

	// The first right turn in the order of the exits wins; without one, the choice is random as
	// for other types.
	if (Of(car).PrefersRight)
		for (const RoadPlace& next : _transitionVariants)
			if (currentRoad.GetLane(lane).IsTurnRight(next.Road->GetLane(next.Lane)))
				return next;
	return _transitionVariants[Random::OfEngine().Next(0, static_cast<int>(_transitionVariants.size()))];
}

// Cars keep their lane, or else take the nearest that is open there.
void RoadsSystemService::AddVariants(CarType car, Road& road, int lane, bool fromAnyLane)
{
	for (const RoadExit& exit : road.Exits)
	{
		const RoadMask& mask = GetRoadMask(car, *exit.To);
		const bool isStopped = exit.To->IsStopped && car != CarType::Mission;
		if (isStopped || !mask.AnyLaneAvailable() || (!fromAnyLane && (exit.Lanes >> lane & 1) == 0))
			continue;
		int next = lane;
		// This ends because some lane is open, as tested above, and numbers outside the mask count
		// as closed. From lane 1 with only lane 3 open, it passes 0, 2 and -1 and takes 3. Of two
		// that are equally near, the lower one wins.
		for (int aside = 1; !mask.IsLaneAvailable(next); ++aside)
			next = mask.IsLaneAvailable(lane - aside) ? lane - aside : lane + aside;
		_transitionVariants.push_back({exit.To, next});
	}
}

Road& RoadsSystemService::GetNextRoadSide(Road& currentRoad) const
{
	// The road needs at least one exit here. Masks and stop areas play no part.
	const Vector3 end = currentRoad.Roadside().Output;
	return *std::ranges::min_element(currentRoad.Exits, {}, [&](const RoadExit& exit) {
		return Distance(exit.To->Roadside().Input, end);
	})->To;
}

// --- Where to appear

std::vector<Road*> RoadsSystemService::OpenRoadsFor(CarType car) const
{
	std::vector<Road*> open;
	if (_roadSystem)
		for (const auto& road : _roadSystem->Roads())
			if (GetRoadMask(car, *road).AnyLaneAvailable())
				open.push_back(road.get());
	// The callers rely on this: the nearest or farthest of no roads doesn't exist, and AnyLaneOf
	// needs an open lane.
	if (open.empty())
		throw InvalidOperationException(Format("No road is open to cars of type {0}", NameOf(car)));
	return open;
}

RoadPlace RoadsSystemService::AnyLaneOf(CarType car, Road& road) const
{
	return {&road, GetRoadMask(car, road).RandomAvailableLane()};
}

RoadPlace RoadsSystemService::GetRandomRoadAndLane(CarType car) const
{
	return AnyLaneOf(car, *RandomUtility::GetRandom(OpenRoadsFor(car)));
}

RoadPlace RoadsSystemService::GetCloseRoadAndLane(CarType car, const Vector3& point) const
{
	const auto distance = [&](const Road* road) { return (road->Middle() - point).SquaredLength(); };
	return AnyLaneOf(car, *std::ranges::min(OpenRoadsFor(car), {}, distance));
}

RoadPlace RoadsSystemService::GetFarRoadAndLane(CarType car, const Vector3& point) const
{
	const auto distance = [&](const Road* road) { return (road->Middle() - point).SquaredLength(); };
	return AnyLaneOf(car, *std::ranges::max(OpenRoadsFor(car), {}, distance));
}

} // namespace rooftop
