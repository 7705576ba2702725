/*
 * Finds the point where the next swing's web should stick. Find sets an ideal point ahead of and
 * above the head, then gathers the best candidate on each side: first by rays, then by a sphere
 * cast where the rays gave nothing, and last by the ideal point itself if the scene's volume
 * allows it. ChooseHand decides between the sides. The result is empty if neither side has a point
 * or the chosen one is too near.
 */
#include "game/skills/webs/SwingPointSearch.h"

#include "base/maths/Quaternion.h"
#include "engine/physics/MeshCollider.h"
#include "engine/physics/Physics.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/WebInteractionConfig.h"
#include "game/skills/webs/WebSwingVolumeProvider.h"
#include "studio/maths/CameraUtility.h"
#include "studio/maths/Vector2Utility.h"

namespace rooftop {

static const ObjectTag FloorTag("Floor");
static const ObjectTag SwingVolumeTag("WebSwingVolume");

void SwingPointSearch::Side::Offer(const Vector3& point, const Vector3& ideal)
{
	const float distance = rooftop::Distance(point, ideal);
	// The first point is taken however far it is, and on a tie the earlier one stays.
	if (Point && distance >= Distance)
		return;
	Point = point;
	Distance = distance;
}

std::optional<WebSwingPoint> SwingPointSearch::Find(
	const IUnitBody& body, const Vector3& look, WebSwingHand preferredHand, Vector2 stick)
{
	const Vector3 head = body.Position() + Vector3::Up * body.Height();
	const Vector3 ahead = Vector2Utility::ToVector3(GetWay(look, stick));
	// The way ahead turned a quarter to the right: (0, 0, 1) becomes (1, 0, 0).
	const Vector3 toRight{ahead.z, 0, -ahead.x};
	// The negative angle tilts the way upwards. With 45 degrees and a length of 20, the ideal
	// point lies about 14.1 ahead of the head and 14.1 above it.
	const Vector3 ideal =
		head + Quaternion::FromAxis(toRight, -_config.SwingIdealWebHorizontalAngle) * ahead * _config.SwingIdealWebLength;
	// Here nothing in the scene is tested, and the minimal length does not apply either.
	if (_config.AlwaysUseIdealSwingingPoint)
		return WebSwingPoint{ideal, preferredHand};

	Side left, right;
	if (!_config.AlwaysFindWallClosestPoint)
	{
		const float aside = _config.SwingIdealWebVerticalAngle;
		CastRays(left, head, ideal, Quaternion::FromAxis(Vector3::Up, -aside) * ahead);
		CastRays(right, head, ideal, Quaternion::FromAxis(Vector3::Up, aside) * ahead);
	}
	if (!left.Point)
		FindWall(left, head, body, ideal, -toRight);
	if (!right.Point)
		FindWall(right, head, body, ideal, toRight);
	// A side without a point, or with one behind the head, takes the ideal point at distance 0. If
	// both do, they tie, and any tolerance above 0 gives the preferred hand.
	if (_config.IsIdealSwingingPointFallbackEnabled && IsInVolume(ideal))
		for (Side* side : {&left, &right})
			if (!side->Point || Dot(ahead, *side->Point - head) < 0)
				*side = {ideal, 0};
	if (!left.Point && !right.Point)
		return {};

	const WebSwingHand hand = ChooseHand(left, right, preferredHand);
	const Vector3 point = hand == WebSwingHand::Right ? *right.Point : *left.Point;
	// The other side is not tried when the chosen point is too near.
	if (Distance(point, head) < _config.SwingMinimalWebLength)
		return {};
	return WebSwingPoint{point, hand};
}

// The preferred hand also takes a place that is a little worse than the other's.
WebSwingHand SwingPointSearch::ChooseHand(const Side& left, const Side& right, WebSwingHand preferred) const
{
	using enum WebSwingHand;
	// With a point on one side only, the preference does not matter.
	if (!left.Point || !right.Point)
		return left.Point ? Left : Right;
	const float tolerance = _config.SwingTolerantHandDistance;
	// With a tolerance of 2 and the left at 10, a preferred right hand wins at 11, since 9 is less
	// than 10, but loses at 12.5.
	if (preferred == Right)
		return right.Distance - tolerance < left.Distance ? Right : Left;
	return left.Distance - tolerance < right.Distance ? Left : Right;
}

// The direction of the swing on the ground, of length 1.
Vector2 SwingPointSearch::GetWay(const Vector3& look, Vector2 stick) const
{
	const Vector2 ahead = Vector2Utility::ToHorizontalVector2(look).Normalized();
	if (!_config.UseMovementJoystickDirection || Vector2Utility::IsZero(stick))
		return ahead;
	const float most = _config.JoystickDirectionMaxAngle;
	// Limits how far the stick can turn the swing from straight ahead. With a limit of 60 degrees,
	// a stick at (-1, 0) becomes about (-0.87, 0.5). A stick pulled straight back has no side and
	// counts as right.
	if (Angle(Vector2Utility::ToVector3(stick), Vector3::Forward) > most)
	{
		const float side = Sin(most * RadiansPerDegree);
		stick = {stick.x < 0 ? -side : side, Cos(most * RadiansPerDegree)};
	}
	return CameraUtility::ConvertToCameraDirection(stick, ahead);
}

// Casts rays past the ideal place, each farther aside than the one before.
void SwingPointSearch::CastRays(Side& side, const Vector3& head, const Vector3& ideal, const Vector3& direction) const
{
	// With a length of 20 and 4 rays, the targets lie 5, 10, 15 and 20 aside of the ideal point.
	// Each ray starts at the head and reaches 40, so it can also hit something beyond its target.
	const float length = _config.SwingIdealWebLength, step = length / static_cast<float>(_config.SwingRaysCount);
	for (int ray = 1; ray <= _config.SwingRaysCount; ++ray)
	{
		const Vector3 target = ideal + direction * (step * static_cast<float>(ray));
		if (const auto hit = Physics::Current().CastRay(
				{head, (target - head).Normalized()}, length * 2, {_config.EnvironmentLayerMask, false}))
			side.Offer(hit->Point, ideal);
	}
}

static bool HasClosestPoint(const Collider& collider)
{
	const auto* mesh = dynamic_cast<const MeshCollider*>(&collider);
	return !mesh || mesh->IsConvex;
}

void SwingPointSearch::FindWall(
	Side& side, const Vector3& head, const IUnitBody& body, const Vector3& ideal, const Vector3& direction) const
{
	std::array<CastHit, 4> buffer;
	const Volume volume = Volume::Sphere(head + body.Forward(), _config.WallDetectionSphereCastRadius);
	for (const CastHit& hit : Physics::Current().Cast(buffer, volume, direction, _config.WallDetectionSphereCastDistance,
			 {_config.EnvironmentLayerMask, false}))
	{
		if (hit.Collider->Object().Tag() == FloorTag || !HasClosestPoint(*hit.Collider))
			continue;
		const Vector3 point = hit.Collider->ClosestPoint(ideal);
		// Only a point above the head will do, and the first such hit ends the search, even if a
		// later one were nearer to the ideal.
		if (point.y > head.y)
			return side.Offer(point, ideal);
	}
}

bool SwingPointSearch::IsInVolume(const Vector3& point)
{
	// The scene is searched only while no volume is known. Without one the answer is no, so the
	// fallback to the ideal point does not apply.
	if (!_volume)
		for (const SceneObject* object : Scenes::Current().FindAllTagged(SwingVolumeTag))
			if (auto* volume = object->Find<WebSwingVolumeProvider>())
				_volume = *volume;
	return _volume && _volume->Contains(point);
}

} // namespace rooftop
