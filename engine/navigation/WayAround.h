#pragma once

#include "engine/navigation/NavigationSettings.h"
#include "engine/navigation/WayFinder.h"

#include <array>
#include <span>

namespace rooftop {

class NavigationObstacle;

// Leads paths around the obstacles that stand in their way. Where there is no room beside them a path stays
// as it is.
class WayAround
{
public:
	explicit WayAround(const NavigationSettings& settings) : _settings(settings) {}

	void Bend(std::vector<Vector3>& corners, std::span<const NavigationObstacle* const> obstacles,
		WayFinder& ways, AreaMask areas);

private:
	static constexpr int MostStops = 2 + 4 * 8; // four around each of the obstacles near one part of a path

	// What an obstacle covers, seen from above.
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

	void FindStops(const Vector3& from, const Vector3& to, WayFinder& ways, AreaMask areas);
	bool ConnectStops(WayFinder& ways, AreaMask areas);

	const NavigationSettings& _settings;
	std::vector<Footprint> _footprints;
	int _stopCount = 0;
	std::array<Stop, MostStops> _stops; // the first is the start, the second the goal
};

} // namespace rooftop
