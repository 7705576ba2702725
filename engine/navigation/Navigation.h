#pragma once

#include "engine/navigation/NavigationAreas.h"
#include "engine/navigation/NavigationPath.h"
#include "engine/navigation/NavigationSettings.h"

#include <memory>
#include <optional>
#include <source_location>
#include <vector>

namespace rooftop {

class NavigationObstacle;
class NavigationSurface;
class WayAround;
class WayFinder;

// Tells where people can walk in the loaded scene, and how they get somewhere.
class Navigation
{
public:
	using Caller = std::source_location;

	static Navigation& Current();

	Navigation();
	~Navigation();

	const NavigationSettings& Settings() const { return _settings; }

	// The nearest place to stand in one of the areas; none if it is farther away than `distance`. Roofs are ground too, so
	// this looks no higher or lower than the height of two agents.
	std::optional<Vector3> FindNearest(const Vector3& point, float distance,
		AreaMask areas = AreaMask::Everything, Caller caller = Caller::current()) const;

	// The shortest way through these areas, between the places to stand that are nearest to the two points. It
	// leads around obstacles where there is room beside them.
	void FindPath(const Vector3& from, const Vector3& to, AreaMask areas, NavigationPath& path,
		Caller caller = Caller::current());

	// What agents walk by; null where the scene has no navigation mesh.
	const std::shared_ptr<WayFinder>& Ways() const { return _ways; }

private:
	friend class NavigationObstacle;
	friend class NavigationSurface;

	void Add(const NavigationSurface& surface);
	void Remove(const NavigationSurface& surface);
	void UseLastSurface();

	NavigationSettings _settings;
	std::shared_ptr<WayFinder> _ways;
	std::unique_ptr<WayAround> _wayAround;
	std::vector<const NavigationSurface*> _surfaces;
	std::vector<const NavigationObstacle*> _obstacles;
};

} // namespace rooftop
