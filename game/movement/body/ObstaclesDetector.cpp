/*
 * Finds walls, ceilings, edges and holds for hands and feet by casting single rays from the unit's
 * body. The public queries only choose a start, a direction and a length, mostly in radii of the
 * body, and `FindHit` does the cast against `WallsLayer`. An empty result means that the ray met
 * nothing. Apart from that, it passes on the body's collisions to detector areas while it is
 * enabled.
 */
#include "game/movement/body/ObstaclesDetector.h"

#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "engine/scene/SceneObject.h"
#include "game/interactions/IUnitDetectorArea.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAnimatorUtility.h"
#include "game/units/UnitSkin.h"

namespace rooftop {

DESCRIBE(ObstaclesDetectorSettings, WallsLayer, WallMinimalHeight, WallRayLength, HandsOnWallAttachOffset,
	FootsOnWallAttachOffset, DetectEgdeDistance)
DESCRIBE_DERIVED(ObstaclesDetector, UnitComponent, Settings)

void ObstaclesDetector::WhenEnabled()
{
	// Held in `_contacts` until `WhenDisabled` clears it, so a disabled detector tells no area.
	_contacts = Unit().Body().CollisionEnterInvoked().Subscribe([this](SceneObject& touched) {
		if (auto* area = touched.Find<IUnitDetectorArea>())
			area->UnitEntered(Unit());
	});
}

ObstaclesDetector::Found ObstaclesDetector::FindHit(const Vector3& origin, const Vector3& direction, float length) const
{
	return Physics::Current().CastRay({origin, direction}, length, {Settings.WallsLayer, false});
}

ObstaclesDetector::Found ObstaclesDetector::HasWallOnDirection(const Vector3& direction) const
{
	const IUnitBody& body = Unit().Body();
	// The ray begins on the body's middle line, so its own radius is part of the reach: a radius
	// of 0.5 and a `WallRayLength` of 3 reach 1.5, which is 1 beyond the body's side.
	return FindHit(body.Position() + Vector3::Up * Settings.WallMinimalHeight, direction,
		body.Radius() * Settings.WallRayLength);
}

ObstaclesDetector::Found ObstaclesDetector::HasWallForward() const { return HasWallOnDirection(Unit().Body().Forward()); }

ObstaclesDetector::Found ObstaclesDetector::HasWallForwardForHanging() const
{
	const IUnitBody& body = Unit().Body();
	// Looks well above the head: a body 2 high casts from 3.6 above its feet.
	return FindHit(body.Position() + Vector3::Up * (1.8f * body.Height()), body.Forward(),
		body.Radius() * Settings.WallRayLength);
}

ObstaclesDetector::Found ObstaclesDetector::IsAvailableWallRunning() const
{
	Found wall = HasWallForward();
	// A wall ahead wins over one at the side, and the left side over the right. During a wall
	// running jump the sides aren't tried at all.
	if (wall || Unit().State().WallRunningJumping())
		return wall;
	const Vector3 right = Unit().Body().Transform().Right();
	wall = HasWallOnDirection(-right);
	return wall ? wall : HasWallOnDirection(right);
}

bool ObstaclesDetector::HasCeiling(const Vector3& bodyCenter, float height) const
{
	return FindHit(bodyCenter, Vector3::Up, height).has_value();
}

ObstaclesDetector::Found ObstaclesDetector::HasWallUnderBody(float forwardOffset) const
{
	const IUnitBody& body = Unit().Body();
	// Goes against the body's own up, not the world's, so it also fits a body that is tilted.
	return FindHit(body.ColliderCenter() + body.Forward() * forwardOffset, -body.Transform().Up(), 6 * body.Radius());
}

ObstaclesDetector::Found ObstaclesDetector::HasWallForwardClimbing() const
{
	const IUnitBody& body = Unit().Body();
	// The added 1 is the body's own radius, so here `DetectEgdeDistance` counts in radii from its
	// surface.
	return FindHit(body.ColliderCenter(), body.Forward(), body.Radius() * (Settings.DetectEgdeDistance + 1));
}

ObstaclesDetector::Found ObstaclesDetector::HasEdgeForwardWhileClimbing(std::optional<float> edgeDistance) const
{
	const IUnitBody& body = Unit().Body();
	const Vector3 up = body.Transform().Up();
	const Vector3 ahead = body.Forward() * edgeDistance.value_or(Settings.DetectEgdeDistance);
	// Starts 2 radii above the position and ends 4.5 radii below it. With a radius of 0.4 that is
	// from 0.8 above to 1.8 below.
	return FindHit(body.Position() + up * (2 * body.Radius()) + ahead, -up, 6.5f * body.Radius());
}

ObstaclesDetector::Found ObstaclesDetector::HasSurfaceUnderEdge(
	const Vector3& currentWall, std::optional<float> edgeDistance) const
{
	const IUnitBody& body = Unit().Body();
	const Vector3 up = body.Transform().Up();
	const float distance = edgeDistance.value_or(Settings.DetectEgdeDistance);
	// Ends one radius below `currentWall`, whatever the distance: with a radius of 0.5 and a
	// distance of 1, the ray runs from 1 above to 0.5 below.
	return FindHit(currentWall + up * distance + body.Forward() * (2 * body.Radius()), -up, body.Radius() + distance);
}

ObstaclesDetector::Found ObstaclesDetector::HasSurface(
	const Vector3& offset, const Vector3& directionToSurface, float rayLength) const
{
	return FindHit(Unit().Body().Position() + offset, directionToSurface, rayLength);
}

ObstaclesDetector::Found ObstaclesDetector::IsSurfaceOnWallDetected(
	const Vector3& moveDirection, const Vector3& normalToSurface, const Vector3& rayStartOffset) const
{
	const IUnitBody& body = Unit().Body();
	// `normalToSurface` is the ray's direction as it stands, so it has to point from the start to
	// the surface.
	return FindHit(body.Position() + moveDirection * Settings.DetectEgdeDistance + rayStartOffset, normalToSurface,
		6.5f * body.Radius());
}

Vector3 ObstaclesDetector::ClimbBonePosition(IkGoal goal) const
{
	const IUnitBody& body = Unit().Body();
	const SceneObject* bone = Unit().Skin().GetBone(UnitAnimatorUtility::GetBone(goal));
	const Vector3 up = body.Transform().Up();
	// Raised by 2 radii so that the ray doesn't begin inside the wall when the bone is a little
	// way into it. Without the bone, the body's position serves instead.
	const Vector3 start = (bone ? bone->Position() : body.Position()) + up * (2 * body.Radius());
	const Found wall = FindHit(start, -up, body.Radius() * (Settings.WallRayLength + 6));
	if (!wall)
		return start;
	const bool isHand = goal == IkGoal::LeftHand || goal == IkGoal::RightHand;
	return wall->Point + up * (isHand ? Settings.HandsOnWallAttachOffset : Settings.FootsOnWallAttachOffset);
}

} // namespace rooftop
