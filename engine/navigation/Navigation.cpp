/*
 * Answers searches for ground and for paths on the mesh of the surface that was added last. When
 * that surface changes, the way finder is built anew; without a mesh it is null, and searches find
 * nothing. A path has both ends moved to the nearest ground, is found between these and then bent
 * around the obstacles.
 */
#include "engine/navigation/Navigation.h"

#include "base/Context.h"
#include "engine/assets/Assets.h"
#include "engine/navigation/NavigationSurface.h"
#include "engine/navigation/WayAround.h"
#include "engine/navigation/WayFinder.h"
#include "engine/physics/Numbers.h"

namespace rooftop {

namespace {

constexpr float FarthestEnd = 20; // metres: who fled onto a road finds back to the pavement

} // namespace

Navigation& Navigation::Current() { return Context::Current().Get<Navigation>(); }

Navigation::Navigation() : _wayAround(std::make_unique<WayAround>(_settings))
{
	if (const auto settings = Assets::Current().Find<NavigationSettings>("Navigation"))
		_settings = *settings;
}

Navigation::~Navigation() = default;

void Navigation::Add(const NavigationSurface& surface)
{
	// Only the address is kept, so a surface must be removed before it is destroyed.
	_surfaces.push_back(&surface);
	UseLastSurface();
}

void Navigation::Remove(const NavigationSurface& surface)
{
	// Asked before the erasing, after which another surface would be last. There must be at least
	// one surface here.
	const bool isInUse = _surfaces.back() == &surface;
	std::erase(_surfaces, &surface);
	if (isInUse)
		UseLastSurface();
}

void Navigation::UseLastSurface()
{
	// If the last surface has no mesh, there are no ways, even when an earlier one has a mesh.
	const bool hasMesh = !_surfaces.empty() && _surfaces.back()->Mesh;
	_ways = hasMesh ? std::make_shared<WayFinder>(*_surfaces.back()->Mesh) : nullptr;
}

std::optional<Vector3> Navigation::FindNearest(
	const Vector3& point, float distance, AreaMask areas, Caller caller) const
{
	RequireNumber(point, "place of a search", caller);
	if (!_ways)
		return std::nullopt;
	const GroundPoint nearest = _ways->FindNearest(point, distance, 2 * _settings.AgentHeight, areas);
	return nearest ? std::optional(nearest.Position) : std::nullopt;
}

void Navigation::FindPath(
	const Vector3& from, const Vector3& to, AreaMask areas, NavigationPath& path, Caller caller)
{
	RequireNumber(from, "start of a path", caller);
	RequireNumber(to, "end of a path", caller);
	// Reset before any return, so that a reused path keeps nothing from its previous search.
	path.Status = PathStatus::None;
	path.Corners.clear();
	if (!_ways)
		return;
	const float height = 2 * _settings.AgentHeight;
	const GroundPoint start = _ways->FindNearest(from, FarthestEnd, height, areas);
	const GroundPoint end = _ways->FindNearest(to, FarthestEnd, height, areas);
	if (!start || !end)
		return;
	path.Status = _ways->FindWay(start, end, areas, path.Corners);
	// The way reaches the ground found for the end, but that may lie far from the point asked for.
	// With an agent height of 2, a gap above 4 makes the path Partial.
	if (path.Status == PathStatus::Complete && Distance(to, end.Position) > height)
		path.Status = PathStatus::Partial;
	// Bend gets the corners but not the status, which still speaks of the way as it was found.
	if (!_obstacles.empty())
		_wayAround->Bend(path.Corners, _obstacles, *_ways, areas);
}

} // namespace rooftop
