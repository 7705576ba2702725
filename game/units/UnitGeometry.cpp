/*
 * Answers questions about how two units stand to each other, from the position, radius and forward
 * direction of their bodies. Most answers build on the way from one position to the other, which
 * includes height unless a function flattens it. The two checks that cast rays start from the
 * collider's centre instead.
 */
#include "game/units/UnitGeometry.h"

#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "engine/scene/SceneObject.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IUnit.h"
#include "studio/maths/Vector2Utility.h"

#include <algorithm>

namespace rooftop {

static Vector3 WayTo(const IUnit& unit, const IUnit& target) { return target.Body().Position() - unit.Body().Position(); }

float BothRadii(const IUnit& unit, const IUnit& target) { return unit.Body().Radius() + target.Body().Radius(); }

float DistanceBetweenCenters(const IUnit& unit, const IUnit& target) { return WayTo(unit, target).Length(); }

float HorizontalDistanceBetweenCenters(const IUnit& unit, const IUnit& target)
{
	return Vector2Utility::ToHorizontalVector2(WayTo(unit, target)).Length();
}

float DistanceBetweenColliders(const IUnit& unit, const IUnit& target)
{
	return DistanceBetweenCenters(unit, target) - BothRadii(unit, target);
}

float HorizontalDistanceToCollider(const IUnit& unit, const IUnit& target)
{
	return HorizontalDistanceBetweenCenters(unit, target) - BothRadii(unit, target);
}

bool IsTargetInCorrectRange(const IUnit& unit, const IUnit& target, Vector2 validRange)
{
	return Vector2Utility::IsBetween(validRange, DistanceBetweenCenters(unit, target));
}

float GetDirectionAngle(const IUnit& unit, const IUnit& target)
{
	const float angle = Angle(unit.Body().Forward(), WayTo(unit, target));
	// Folds the back onto the front: a target at 170 degrees gives 10, like one at 10. The result
	// stays within 0 and 90.
	return std::min(angle, 180 - angle);
}

float GetSideDistance(const IUnit& unit, const IUnit& target)
{
	// With centres 10 apart and an angle of 30 degrees this is 5, and the forward distance about
	// 8.7. Due to the folded angle neither tells left from right or front from back.
	return DistanceBetweenCenters(unit, target) * Sin(GetDirectionAngle(unit, target) * RadiansPerDegree);
}

float GetForwardDistance(const IUnit& unit, const IUnit& target)
{
	return DistanceBetweenCenters(unit, target) * Cos(GetDirectionAngle(unit, target) * RadiansPerDegree);
}

bool IsFacingToTarget(const IUnit& unit, const Vector3& target)
{
	return Angle(unit.Body().Forward(), target - unit.Body().Position()) <= 60;
}

bool IsHidden(const IUnit& unit, const IUnit& target, LayerMask obstacles)
{
	const Vector3 centre = unit.Body().ColliderCenter();
	const Vector3 way = target.Body().ColliderCenter() - centre;
	const Vector3 start = centre + way.Normalized() * unit.Body().Radius();
	// The ray runs from one body's surface to the other's: centres 5 apart with radii of 0.5 leave
	// 4. Bodies that overlap would give a negative length, hence the 0.
	const float length = std::max(way.Length() - BothRadii(unit, target), 0.0f);
	const auto hit = Physics::Current().CastRay({start, way}, length, {obstacles, false});
	if (!hit)
		return false;
	const IUnit* met = hit->Collider->Object().FindInParents<IUnit>();
	// A collider without a unit leaves this null, which differs from both and so counts as an
	// obstacle, as does a third unit.
	return met != &unit && met != &target;
}

std::optional<float> FindFloorBelow(const IUnit& unit, LayerMask floors)
{
	// The 20 metres count from the collider's centre, not from the feet.
	const auto hit = Physics::Current().CastRay({unit.Body().ColliderCenter(), -Vector3::Up}, 20, {floors, false});
	return hit ? std::optional(hit->Point.y) : std::nullopt;
}

Vector3 DirectionTo(const IUnit& unit, const IUnit& target, float length)
{
	return WayTo(unit, target).Normalized() * length;
}

Vector3 GetTouchingPosition(const IUnit& unit, const IUnit& target, float gap)
{
	// With the target 10 ahead, radii of 0.5 and a gap of 1, the unit stops at 8.
	return target.Body().Position() - DirectionTo(unit, target, BothRadii(unit, target) + gap);
}

Vector3 GetBehindBackPosition(const IUnit& unit, const IUnit& target)
{
	return target.Body().Position() - target.Body().Forward() * BothRadii(unit, target);
}

} // namespace rooftop
