/*
 * Turns the written crossings and streets into roads, lanes and exits. Construct makes a junction
 * for each crossing, then both roads of each street, and connects them only when all exist, since
 * an exit may lead to a road that is made later. WhenCreated needs these exits and the factory
 * that Construct keeps, so it must come afterwards. AddRoad looks up crossings without a test and
 * relies on the names that Check lets through.
 */
#include "game/city/roads/RoadSystem.h"

#include "base/container/Container.h"
#include "base/text/Format.h"
#include "engine/scene/SceneObject.h"
#include "game/city/roads/RoadsSystemService.h"
#include "game/city/roads/TrafficLightController.h"
#include "studio/scene/IGameObjectFactory.h"

namespace rooftop {

DESCRIBE_DERIVED(RoadSystem, Component, Crossings, Streets, LaneCount, LaneWidth, RoadsideWidth, Light)

namespace {

constexpr float StraightOn = 45; // degrees to either side
constexpr float StopLine = 2;    // metres from the edge of the street that crosses

float TurnFrom(const Road& from, const Road& to)
{
	return SignedAngle(from.Lanes.front().Direction, to.Lanes.front().Direction, Vector3::Up);
}

} // namespace

void RoadSystem::Check() const
{
	Map<std::string, int> ends;
	for (const List<std::string>& street : Streets)
	{
		if (street.Count() != 2)
			throw FormatException("A street runs between two crossings.");
		for (const std::string& crossing : street)
		{
			if (!Crossings.Contains(crossing))
				throw FormatException(Format("A street leads to {0}, which is no crossing.", crossing));
			++ends[crossing];
		}
		const float length = Distance(*Crossings.Find(street[0]), *Crossings.Find(street[1]));
		// With the default sizes a street is 2 * (2 * 3.2 + 2.6) = 18 m wide, so less than 32 m is
		// refused. Each lane loses 18 / 2 + 2 = 11 m at both ends, which leaves at least 10 m.
		if (length < StreetWidth() + 2 * StopLine + 10)
			throw FormatException(Format("The street from {0} to {1} is too short.", street[0], street[1]));
	}
	// Cars don't turn round, so they would stay there for ever.
	for (const auto& [crossing, count] : ends)
		if (count < 2)
			throw FormatException(Format("Only one street leads to {0}, so no car can leave it.", crossing));
}

void RoadSystem::Construct(RoadsSystemService& roads, IGameObjectFactory& factory)
{
	_factory = &factory;
	for (int i = 0; i < Crossings.Count(); ++i)
		_junctions.push_back(std::make_unique<Junction>());
	for (const List<std::string>& street : Streets)
	{
		AddRoad(street[0], street[1]);
		AddRoad(street[1], street[0]);
	}
	for (const auto& road : _roads)
		Connect(*road);
	roads.ActivateRoads(*this);
}

void RoadSystem::AddRoad(const std::string& from, const std::string& to)
{
	// The index is the road's place in _roads. The masks by type are stored in the same order, so
	// roads must not be moved or taken out later.
	auto road = std::make_unique<Road>(from, to, static_cast<int>(_roads.size()));
	const Vector3 start = Object().Position() + *Crossings.Find(from);
	const Vector3 end = Object().Position() + *Crossings.Find(to);
	const Vector3 direction = (end - start).Normalized();
	const Vector3 right = Cross(Vector3::Up, direction).Normalized();
	const Vector3 corner = direction * (StreetWidth() / 2 + StopLine);
	const auto addLane = [&](float aside) {
		road->Lanes.emplace_back(start + corner + right * aside, end - corner + right * aside);
	};
	// With the default sizes the lanes lie 1.6 m and 4.8 m to the right of the street's middle,
	// and the roadside 7.7 m.
	for (int lane = 0; lane < LaneCount; ++lane)
		addLane((static_cast<float>(lane) + 0.5f) * LaneWidth);
	// This must be added last, because LaneCount() and Roadside() of the road take the last lane
	// for the roadside.
	addLane(static_cast<float>(LaneCount) * LaneWidth + RoadsideWidth / 2);
	const auto crossing = std::ranges::find(Crossings, to, &std::pair<std::string, Vector3>::first);
	road->End = *_junctions[crossing - Crossings.begin()];
	_roads.push_back(std::move(road));
}

// Cars turn left only from the leftmost lane and right only from the rightmost one, and go straight on from all. A lane that
// would lead nowhere leads everywhere.
void RoadSystem::Connect(Road& road)
{
	const unsigned all = (1u << LaneCount) - 1;
	unsigned leading = 0;
	for (const auto& next : _roads)
	{
		// Leaves out the way back, and with it any second street between the same two crossings.
		if (next->From != road.To || next->To == road.From)
			continue;
		const float turn = TurnFrom(road, *next);
		// With two lanes, a turn of 90 degrees gives 0b10, one of -90 gives 0b01, and one of 20
		// gives 0b11.
		const unsigned lanes = turn >= StraightOn ? 1u << (LaneCount - 1) : turn <= -StraightOn ? 1u : all;
		road.Exits.push_back({next.get(), lanes});
		leading |= lanes;
	}
	// If the only exit is a right turn from two lanes, leading is 0b10, so lane 0 is added and the
	// exit gets 0b11.
	for (RoadExit& exit : road.Exits)
		exit.Lanes |= all & ~leading;
}

// Streets that cross each other take turns.
void RoadSystem::WhenCreated()
{
	for (const auto& road : _roads)
	{
		if (!Light || road->Exits.size() < 2)
			continue;
		auto& light = *_factory->Instantiate(Light->Object(), true).Find<TrafficLightController>();
		const RoadLane& roadside = road->Roadside();
		light.Object().SetParent(&Object());
		light.Object().Place(roadside.Output + Cross(Vector3::Up, roadside.Direction) * (RoadsideWidth / 2),
			Quaternion::Look(-roadside.Direction));
		// Both roads of a street lie along the same axis, so they get the same start, and a street
		// along the other axis gets the opposite one.
		light.IsStopOnStart = std::abs(roadside.Direction.x) > std::abs(roadside.Direction.z);
		road->Light = light;
	}
}

} // namespace rooftop
