/*
 * Builds the volume once, as walls and a box around them in a space where z is the way looked,
 * then tests candidates against it for each side that is switched on. A search moves the
 * candidates into that space rather than turning the walls, so one set of walls serves all sides.
 * The result points into the caller's candidates, which must stay alive and in place while it is
 * used.
 */
#include "game/skills/search/MeshVolumeScanner.h"

#include "base/maths/Quaternion.h"
#include "engine/scene/SceneObject.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/SearchUnitConfig.h"
#include "game/units/IUnit.h"
#include "studio/maths/MathUtilities.h"

#include <algorithm>

namespace rooftop {

MeshVolumeScanner::MeshVolumeScanner(const MeshScanVolumeConfig& config)
{
	if (config.Forward)
		_sides.push_back(Vector3::Forward);
	if (config.Left)
		_sides.push_back(-Vector3::Right);
	if (config.Right)
		_sides.push_back(Vector3::Right);
	if (config.Backward)
		_sides.push_back(-Vector3::Forward);

	const auto [near, far] = config.AvailableDistance;
	auto pointOf = [&](Vector2 radii, float distance, int segment) {
		// With 8 segments the corners are 45 degrees apart, and i + 1 of the last segment gives
		// 360 degrees, which closes the ring.
		const float angle = 360.0f / config.EllipseSegments * segment;
		return MathUtilities::GetEllipsePoint(radii.x, radii.y, angle) + Vector3::Forward * distance;
	};
	_lowest = {0, 0, near};
	_highest = {0, 0, far};
	AddWall({0, 0, near}, -Vector3::Forward, {});
	AddWall({0, 0, far}, Vector3::Forward, {});
	for (int i = 0; i < config.EllipseSegments; ++i)
	{
		const Vector3 close = pointOf(config.CloseEllipse, near, i);
		const Vector3 nextClose = pointOf(config.CloseEllipse, near, i + 1);
		const Vector3 distant = pointOf(config.FarEllipse, far, i);
		const Vector3 nextDistant = pointOf(config.FarEllipse, far, i + 1);
		AddWall(close, Cross(distant - close, nextClose - close).Normalized(), config.CloseEllipse);
		AddWall(distant, Cross(nextDistant - distant, nextClose - distant).Normalized(), config.FarEllipse);
	}
}

// The wall stands across the ellipse at this point, not across the line to the next corner.
void MeshVolumeScanner::AddWall(const Vector3& point, const Vector3& normal, Vector2 radii)
{
	Vector3 outwards = normal;
	if (radii != Vector2::Zero)
	{
		// Only the direction across z is replaced. The z part stays, so the wall keeps its slope
		// from the near to the far ellipse.
		const Vector2 across =
			MathUtilities::GetEllipseNormal(radii, {point.x, point.y}) * Vector2{normal.x, normal.y}.Length();
		outwards = {across.x, across.y, normal.z};
	}
	_walls.push_back({point, outwards});
	_lowest = {std::min(_lowest.x, point.x), std::min(_lowest.y, point.y), _lowest.z};
	_highest = {std::max(_highest.x, point.x), std::max(_highest.y, point.y), _highest.z};
}

std::span<const Ref<IUnit>* const> MeshVolumeScanner::GetTargets(
	const IUnit& searcher, std::span<const Ref<IUnit>> candidates)
{
	_found.clear();
	const SceneObject& body = searcher.Body().Transform();
	const Vector3 eyes = body.Position() + Vector3::Up * (searcher.Body().Height() / 2);
	for (const Vector3& side : _sides)
	{
		const Quaternion toCone = (body.Rotation() * Quaternion::Look(side)).Inverse();
		// Finds are compared by their address in the span, so a unit in two overlapping volumes is
		// listed once, under the first side that saw it.
		for (const Ref<IUnit>& candidate : candidates)
			if (candidate && std::ranges::find(_found, &candidate) == _found.end()
				&& IsInside(toCone * (candidate->Body().ColliderCenter() - eyes)))
				_found.push_back(&candidate);
	}
	return _found;
}

bool MeshVolumeScanner::IsInside(const Vector3& point) const
{
	// The box is checked in x and y alone, since the two end walls bound z. A point exactly on a
	// wall is outside.
	return point.x >= _lowest.x && point.x <= _highest.x && point.y >= _lowest.y && point.y <= _highest.y
		&& std::ranges::all_of(_walls, [&](const Wall& wall) { return Dot(wall.Normal, wall.Point - point) > 0; });
}

} // namespace rooftop
