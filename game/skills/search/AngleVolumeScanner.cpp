/*
 * Picks the candidates that stand within a range of distances and angles around the searcher's
 * forward direction, and ranks them by distance and angle, the lowest priority first. The
 * direction comes from the body, the input or the camera, as the ranking asks. Two lists kept in
 * step hold the result and its priorities, and each search fills them anew.
 */
#include "game/skills/search/AngleVolumeScanner.h"

#include "engine/cameras/Camera.h"
#include "engine/scene/SceneObject.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitInput.h"
#include "game/skills/SearchUnitConfig.h"
#include "game/units/IUnit.h"
#include "studio/maths/Vector2Utility.h"

#include <algorithm>

namespace rooftop {

static Vector3 OnGround(const Vector3& direction) { return {direction.x, 0, direction.z}; }

static float HorizontalAngle(const Vector3& direction, const Vector3& forward)
{
	return Angle(OnGround(direction), OnGround(forward));
}

// Degrees by which a direction leads higher or lower than the way forward, whichever way it turns.
static float VerticalAngle(const Vector3& direction, const Vector3& forward)
{
	const Vector3 heading = OnGround(forward).Normalized();
	// A forward that is zero or points straight up has no heading, so the plain angle is taken.
	if (heading.SquaredLength() == 0)
		return Angle(direction, forward);
	// The direction is swung round to the heading first. With a level forward, a point 4 metres
	// behind and 3 metres up counts as 4 ahead and 3 up, about 37 degrees.
	return Angle(heading * OnGround(direction).Length() + Vector3::Up * direction.y, forward);
}

// The result points into `candidates` and lies in a member, so it holds only until the next call
// and while the candidates stay where they are.
std::span<const Ref<IUnit>* const> AngleVolumeScanner::GetTargets(
	const IUnit& searcher, std::span<const Ref<IUnit>> candidates)
{
	_found.clear();
	_priorities.clear();
	const Vector3 forward = GetForward(searcher);
	const Vector3 place = searcher.Body().Position();
	for (const Ref<IUnit>& candidate : candidates)
	{
		if (!candidate)
			continue;
		const Vector3 way = candidate->Body().Position() - place; // from feet to feet: giants stand no higher than others
		if (!IsInVolume(way, forward))
			continue;
		// With a range of 10 metres and a `DistanceFactor` of 0.5, someone 5 metres away gets 0.5
		// + 0.5 = 1, doubled if the curve gives 1 at their angle. A larger factor makes distance
		// matter less.
		const float priority = (way.Length() / _volume.AvailableDistance.y + _ranking.DistanceFactor)
			* (_ranking.AngleFactor.Evaluate(HorizontalAngle(way, forward) / 180) + 1);
		// Among equals the later candidate comes first. `_found` is filled before `_priorities`,
		// because inserting into the latter invalidates `rank`.
		const auto rank = std::ranges::lower_bound(_priorities, priority);
		_found.insert(_found.begin() + (rank - _priorities.begin()), &candidate);
		_priorities.insert(rank, priority);
	}
	return _found;
}

Vector3 AngleVolumeScanner::GetForward(const IUnit& searcher) const
{
	const Camera* camera = nullptr;
	switch (_ranking.ForwardType)
	{
		case ForwardVectorType::BodyForward:
			return searcher.Body().Forward();
		case ForwardVectorType::Input:
			return searcher.Input().Direction();
		case ForwardVectorType::CameraForward:
			camera = Camera::FindMain();
			return camera ? camera->Object().Forward() : searcher.Input().Direction();
		case ForwardVectorType::InputThenCameraForward:
			if (const Vector3 input = searcher.Input().ReactiveDirection().Value(); !Vector2Utility::IsZero(input))
				return input;
			camera = Camera::FindMain();
			return camera ? camera->Object().Forward() : Vector3::Zero;
	}
	return searcher.Body().Forward();
}

bool AngleVolumeScanner::IsInVolume(const Vector3& way, const Vector3& forward) const
{
	const float distance = way.Length();
	// Only the volume turns round; the ranking still measures from `forward`, so those straight
	// behind are looked up at 1 on the curve.
	const Vector3 sight = _volume.LookBehind ? -forward : forward;
	// Both ends of the range belong to it. The angles count to either side, so 60 degrees cover
	// 120 in all.
	return _volume.AvailableDistance.x <= distance && distance <= _volume.AvailableDistance.y
		&& HorizontalAngle(way, sight) <= _volume.HorizontalViewAngle
		&& VerticalAngle(way, sight) <= _volume.VerticalViewAngle;
}

} // namespace rooftop
