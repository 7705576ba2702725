/*
 * Bends a finished path around obstacles that the navigation mesh doesn't know. Bend turns the
 * obstacles into upright boxes and tests each part of the path against them. For a blocked part,
 * FindStops gathers the two ends and free corners of boxes nearby, and ConnectStops searches the
 * shortest way between them. Boxes and stops are kept in members that are filled anew, the boxes
 * for each path and the stops for each blocked part, so one object can't serve two searches at
 * once.
 */
#include "engine/navigation/WayAround.h"

#include "engine/navigation/NavigationObstacle.h"
#include "engine/scene/SceneObject.h"

#include <algorithm>
#include <limits>

namespace rooftop {

namespace {

constexpr float spare = 0.05f;      // between an obstacle with its margin and the way around it
constexpr float Surroundings = 15; // metres; obstacles farther from a part of a path don't count for it
constexpr float Unreached = std::numeric_limits<float>::infinity();

Vector3 Flat(const Vector3& vector) { return {vector.x, 0, vector.z}; }

} // namespace

WayAround::Footprint WayAround::Cover(const NavigationObstacle& obstacle) const
{
	const Placement& world = obstacle.Object().World();
	const Vector3 forward = Flat(world.Rotation * Vector3::Forward).Normalized();
	const Vector3 half = Vector3(obstacle.Size.x * world.Scale.x, obstacle.Size.y * world.Scale.y,
		obstacle.Size.z * world.Scale.z) / 2;
	// The box reaches down by an agent's height, since whoever walks below the obstacle bumps his head.
	const Vector3 head = {0, _settings.AgentHeight / 2, 0};
	// The centre sinks by half an agent's height and the half size grows by as much, so the top
	// stays. A box from 2.5 to 3.5 reaches from 0.5 to 3.5 for an agent of 2 metres.
	return {world.ToOuter(obstacle.Center) - head, Cross(Vector3::Up, forward), forward, half + head};
}

// Cuts the line down to the share of it that lies between the box's sides, axis by axis. From -2
// to 2 across a half size of 1, the shares 0.25 to 0.75 remain. Merely touching a side doesn't
// count. If both ends are the same, this tells whether the point is inside.
bool WayAround::Crosses(const Footprint& footprint, const Vector3& from, const Vector3& to, float margin)
{
	const Vector3 start = from - footprint.Center;
	const Vector3 way = to - from;
	float first = 0;
	float last = 1;
	auto cut = [&](const Vector3& axis, float halfSize) {
		const float place = Dot(start, axis);
		const float pace = Dot(way, axis);
		if (std::abs(pace) < ZeroLength)
			return std::abs(place) < halfSize;
		const float side = std::copysign(halfSize, pace);
		first = std::max(first, (-side - place) / pace);
		last = std::min(last, (side - place) / pace);
		return first < last;
	};
	const Vector3& half = footprint.HalfSize;
	return cut(footprint.Right, half.x + margin) && cut(footprint.Forward, half.z + margin)
		&& cut(Vector3::Up, half.y);
}

// Whoever stands close to an obstacle may squeeze past, and whoever is in it gets out.
bool WayAround::Blocks(const Footprint& footprint, const Vector3& from, const Vector3& to) const
{
	auto coversEnd = [&](float margin) {
		return Crosses(footprint, from, from, margin) || Crosses(footprint, to, to, margin);
	};
	// If an end is within the agent's radius of the box, only the box itself blocks. If an end is
	// inside the box, nothing does.
	const float margin = coversEnd(_settings.AgentRadius) ? 0 : _settings.AgentRadius;
	return Crosses(footprint, from, to, margin) && !coversEnd(0);
}

bool WayAround::IsBlocked(const Vector3& from, const Vector3& to) const
{
	return std::ranges::any_of(_footprints, [&](auto& footprint) { return Blocks(footprint, from, to); });
}

bool WayAround::IsCovered(const Vector3& point, float margin) const
{
	return std::ranges::any_of(
		_footprints, [&](auto& footprint) { return Crosses(footprint, point, point, margin); });
}

void WayAround::Bend(std::vector<Vector3>& corners, std::span<const NavigationObstacle* const> obstacles,
	WayFinder& ways, AreaMask areas)
{
	_footprints.clear();
	for (const NavigationObstacle* obstacle : obstacles)
		_footprints.push_back(Cover(*obstacle));

	for (std::size_t i = 1; i < corners.size(); ++i)
	{
		// Corners inside an obstacle can't be reached. The last one stays, since it is where the
		// path ends.
		while (i + 1 < corners.size() && IsCovered(corners[i], 0))
			corners.erase(corners.begin() + i);
		if (!IsBlocked(corners[i - 1], corners[i]))
			continue;
		FindStops(corners[i - 1], corners[i], ways, areas);
		// Without a way around, this part of the path stays as it was.
		if (!ConnectStops(ways, areas))
			continue;
		const auto end = i;
		// The stops are linked from the goal back to the start. Each is inserted at the same
		// index, before the one inserted last, so they end up in walking order. The index moves
		// along, so the new parts aren't examined again.
		for (int stop = _stops[1].Previous; stop > 0; stop = _stops[stop].Previous, ++i)
			corners.insert(corners.begin() + end, _stops[stop].Place.Position);
	}
}

void WayAround::FindStops(const Vector3& from, const Vector3& to, WayFinder& ways, AreaMask areas)
{
	_stopCount = 0;
	const float height = _settings.AgentHeight;
	auto add = [&](const Vector3& place, float tolerance) {
		const GroundPoint ground = ways.FindNearest(place, height, height, areas);
		if (ground && Flat(ground.Position - place).Length() <= tolerance)
			_stops[_stopCount++] = {.Place = ground, .Length = Unreached};
	};
	// The search relies on this order: stop 0 is the start and stop 1 the goal.
	add(from, height); // both are on the ground already
	add(to, height);
	const Vector3 middle = (from + to) / 2;
	const float reach = Distance(from, to) / 2 + Surroundings;
	for (const auto& [center, right, forward, half] : _footprints)
	{
		// An obstacle adds up to four stops, so it is left out if they might not fit.
		if (Distance(center, middle) > reach || _stopCount + 4 > MostStops)
			continue;
		// The spare keeps the stops just outside the margin, so that ways between them don't count
		// as blocked by rounding.
		const float margin = _settings.AgentRadius + spare;
		const Vector3 side = right * (half.x + margin);
		const Vector3 front = forward * (half.z + margin);
		// The box was extended downwards by an agent's height, so this is the height of the
		// obstacle's own underside.
		const Vector3 foot = center - Vector3(0, half.y - height, 0);
		for (const Vector3& corner : {side + front, side - front, -side - front, front - side})
			if (!IsCovered(foot + corner, _settings.AgentRadius))
				add(foot + corner, spare);
	}
}

// Finds the shortest way from stop to stop, from the first to the second.
bool WayAround::ConnectStops(WayFinder& ways, AreaMask areas)
{
	const std::span<Stop> stops = std::span(_stops).first(_stopCount);
	const Vector3& goal = _stops[1].Place.Position;
	auto rest = [&](const Stop& stop) {
		// The straight distance to the goal is never longer than the real way, so the goal's
		// length is final once it is the best stop.
		return stop.IsDone ? Unreached : stop.Length + Distance(stop.Place.Position, goal);
	};
	_stops[0].Length = 0;
	for (;;)
	{
		Stop& best = *std::ranges::min_element(stops, {}, rest);
		// Ends at the goal, or when the stops that are left can't be reached.
		if (&best == &_stops[1] || rest(best) == Unreached)
			return _stops[1].Previous >= 0;
		best.IsDone = true;
		for (Stop& next : stops)
		{
			const Vector3& from = best.Place.Position;
			const Vector3& to = next.Place.Position;
			const float length = best.Length + Distance(from, to);
			// The lengths are compared first, which saves the costlier tests for ways that would
			// be no shorter.
			if (next.IsDone || length >= next.Length || IsBlocked(from, to)
				|| !ways.IsStraight(best.Place, next.Place, areas))
				continue;
			next.Length = length;
			next.Previous = static_cast<int>(&best - &_stops[0]);
		}
	}
}

} // namespace rooftop
