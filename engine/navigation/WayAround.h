#pragma once

#include "engine/navigation/NavigationSettings.h"
#include "engine/navigation/WayFinder.h"

#include <array>
#include <span>

namespace rooftop {

class NavigationObstacle;

// Leads paths around the obstacles that stand in their way, corner by corner. Where there is no room beside
// them a path stays as it is.
class WayAround
{
public:
	WayAround(const WayFinder& ways, std::span<const NavigationObstacle* const> obstacles, AreaMask areas,
		const NavigationSettings& settings);

	void Bend(std::vector<Vector3>& corners);

private:
	static constexpr int MostObstacles = 8; // near one part of a path
	static constexpr int MostStops = 2 + 4 * MostObstacles;

	// What it covers, seen from above.
	struct Footprint
	{
		Vector3 Center;
		Vector3 Right;
		Vector3 Forward;
		Vector3 HalfSize;
	};

	// Where a way around may turn.
	struct Stop
	{
		GroundPoint Place;
		float Length = 0; // of the way to it
		int Previous = -1;
		bool IsDone = false;
	};

	Footprint Cover(const NavigationObstacle& obstacle) const;
	static bool Crosses(const Footprint& footprint, const Vector3& from, const Vector3& to, float margin);
	bool Blocks(const Footprint& footprint, const Vector3& from, const Vector3& to) const;
	bool IsBlocked(const Vector3& from, const Vector3& to) const;
	bool IsCovered(const Vector3& point, float margin) const;

	void FindStops(const Vector3& from, const Vector3& to);
	void AddStop(const Vector3& place, float tolerance);
	bool Connect(const Vector3& goal);

	const WayFinder& _ways;
	std::span<const NavigationObstacle* const> _obstacles;
	AreaMask _areas;
	const NavigationSettings& _settings;
	int _stopCount = 0;
	std::array<Stop, MostStops> _stops; // the first is the start, the second the goal
};

} // namespace rooftop
