/*
 * Keeps a spot under a bone by casting a ray down to the ground after the bone or the spot has
 * moved.
 */
#include "game/units/SimpleBlobShadow.h"

#include "engine/physics/Physics.h"
#include "engine/rendering/Renderer.h"
#include "engine/scene/SceneObject.h"

#include <algorithm>

namespace rooftop {

DESCRIBE_DERIVED(SimpleBlobShadow, Component, FollowBone, BlobShadowSize, DistanceScale, Offset, GroundLayerMask, RayDist)

void SimpleBlobShadow::ShowSpot(bool isShown)
{
	if (auto* spot = Object().Find<Renderer>())
		spot->SetEnabled(isShown);
}

void SimpleBlobShadow::ChangeVisibility(bool isVisible)
{
	// `LateUpdate` checks this flag first; otherwise its next hit on the ground would show a
	// hidden spot again.
	_isVisible = isVisible;
	ShowSpot(isVisible);
}

void SimpleBlobShadow::SetScale(float floorDistance)
{
	// With the defaults, a distance of 3 gives 1 + 3 / 2 = 2.5. `DistanceScale` must not be 0.
	Object().SetLocalScale(Vector3::One * (BlobShadowSize + floorDistance / DistanceScale));
}

void SimpleBlobShadow::LateUpdate()
{
	if (!FollowBone || !_isVisible)
		return;

	const Vector3 bone = FollowBone->Position();
	if (bone == _lastBone && Object().Position() == _lastPosition)
		return; // most units stand still
	Vector3 position = bone;
	// Starting above the bone also finds ground at the bone's own height. The default of 5 thus
	// reaches 4 below it.
	if (auto ground = Physics::Current().CastRay({bone + Vector3::Up, -Vector3::Up}, RayDist, {GroundLayerMask, false}))
	{
		ShowSpot(true);
		// At an edge, the spot stays up there until the bone is closer to the ground below.
		const bool isCloser = Distance(bone, Object().Position()) > Distance(bone, ground->Point);
		position = isCloser ? ground->Point + Vector3::Up * Offset : Object().Position();
	}
	position.y = std::max(position.y, Offset);
	Object().SetPosition(position);
	_lastBone = bone;
	_lastPosition = position;
}

} // namespace rooftop
