#include "engine/navigation/WayAround.h"

#include "engine/navigation/NavigationObstacle.h"
#include "engine/scene/SceneObject.h"

#include <algorithm>
#include <limits>

namespace rooftop {

namespace {

constexpr float Gap = 0.05f;     // between an obstacle with its margin and the way around it
constexpr float Detour = 15;     // metres; obstacles farther away than this are not looked at

Vector3 Flat(const Vector3& vector) { return Vector3(vector.x, 0, vector.z); }

} // namespace

WayAround::WayAround(const WayFinder& ways, std::span<const NavigationObstacle* const> obstacles,
	AreaMask areas, const NavigationSettings& settings)
	: _ways(ways), _obstacles(obstacles), _areas(areas), _settings(settings)
{
}

WayAround::Footprint WayAround::Cover(const NavigationObstacle& obstacle) const
{
	const Placement& world = obstacle.Object().World();
	const Vector3 forward = Flat(world.Rotation * Vector3::Forward).Normalized();
	const Vector3 half = Vector3(obstacle.Size.x * world.Scale.x, obstacle.Size.y * world.Scale.y,
		obstacle.Size.z * world.Scale.z) / 2;
	// Whoever walks below it bumps his head.
	const Vector3 head = {0, _settings.AgentHeight / 2, 0};
	return {world.ToOuter(obstacle.Center) - head, Cross(Vector3::Up, forward), forward, half + head};
}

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
		const float entry = (-std::copysign(halfSize, pace) - place) / pace;
		const float exit = (std::copysign(halfSize, pace) - place) / pace;
		first = std::max(first, entry);
		last = std::min(last, exit);
		return first < last;
	};
	const Vector3& half = footprint.HalfSize;
	return cut(footprint.Right, half.x + margin) && cut(footprint.Forward, half.z + margin)
		&& cut(Vector3::Up, half.y);
}

// Whoever stands close to it may squeeze past, and whoever is in it gets out.
bool WayAround::Blocks(const Footprint& footprint, const Vector3& from, const Vector3& to) const
{
	auto coversEnd = [&](float margin) {
		return Crosses(footprint, from, from, margin) || Crosses(footprint, to, to, margin);
	};
	const float margin = coversEnd(_settings.AgentRadius) ? 0 : _settings.AgentRadius;
	return Crosses(footprint, from, to, margin) && !coversEnd(0);
}

bool WayAround::IsBlocked(const Vector3& from, const Vector3& to) const
{
	return std::ranges::any_of(
		_obstacles, [&](auto* obstacle) { return Blocks(Cover(*obstacle), from, to); });
}

bool WayAround::IsCovered(const Vector3& point, float margin) const
{
	return std::ranges::any_of(
		_obstacles, [&](auto* obstacle) { return Crosses(Cover(*obstacle), point, point, margin); });
}

void WayAround::Bend(std::vector<Vector3>& corners)
{
	for (std::size_t i = 1; i < corners.size(); ++i)
	{
		while (i + 1 < corners.size() && IsCovered(corners[i], 0))
			corners.erase(corners.begin() + i);
		if (!IsBlocked(corners[i - 1], corners[i]))
			continue;
		FindStops(corners[i - 1], corners[i]);
		if (!Connect(corners[i]))
			continue;
		const auto end = i;
		for (int stop = _stops[1].Previous; stop > 0; stop = _stops[stop].Previous, ++i)
			corners.insert(corners.begin() + end, _stops[stop].Place.Position);
	}
}

void WayAround::AddStop(const Vector3& place, float tolerance)
{
	const GroundPoint ground = _ways.FindNearest(place, _settings.AgentHeight, _settings.AgentHeight, _areas);
	if (ground && Flat(ground.Position - place).Length() <= tolerance)
		_stops[_stopCount++] = {.Place = ground, .Length = std::numeric_limits<float>::infinity()};
}

void WayAround::FindStops(const Vector3& from, const Vector3& to)
{
	_stopCount = 0;
	const float anywhere = _settings.AgentHeight;
	AddStop(from, anywhere);
	AddStop(to, anywhere);
	const Vector3 middle = (from + to) / 2;
	const float reach = Distance(from, to) / 2 + Detour;
	for (const NavigationObstacle* obstacle : _obstacles)
	{
		const Footprint footprint = Cover(*obstacle);
		if (Distance(footprint.Center, middle) > reach || _stopCount + 4 > MostStops)
			continue;
		const float margin = _settings.AgentRadius + Gap;
		const Vector3 right = footprint.Right * (footprint.HalfSize.x + margin);
		const Vector3 forward = footprint.Forward * (footprint.HalfSize.z + margin);
		const Vector3 foot = footprint.Center - Vector3(0, footprint.HalfSize.y - _settings.AgentHeight, 0);
		for (const Vector3& corner : {right + forward, right - forward, -right - forward, forward - right})
			if (!IsCovered(foot + corner, _settings.AgentRadius))
				AddStop(foot + corner, Gap);
	}
}

// Finds the shortest way from stop to stop, from the first to the second.
bool WayAround::Connect(const Vector3& goal)
{
	const std::span<Stop> stops = std::span(_stops).first(_stopCount);
	auto rest = [&](const Stop& stop) {
		return stop.IsDone ? std::numeric_limits<float>::infinity()
						   : stop.Length + Distance(stop.Place.Position, goal);
	};
	stops[0].Length = 0;
	for (;;)
	{
		Stop& best = *std::ranges::min_element(stops, {}, rest);
		if (&best == &stops[1] || rest(best) == std::numeric_limits<float>::infinity())
			return stops[1].Previous >= 0;
		best.IsDone = true;
		for (Stop& next : stops)
		{
			const Vector3& from = best.Place.Position;
			const Vector3& to = next.Place.Position;
			const float length = best.Length + Distance(from, to);
			if (next.IsDone || length >= next.Length || IsBlocked(from, to)
				|| !_ways.IsFree(best.Place, to, _areas))
				continue;
			next.Length = length;
			next.Previous = static_cast<int>(&best - &stops[0]);
		}
	}
}

} // namespace rooftop
