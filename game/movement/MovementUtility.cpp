/*
 * Holds small helpers for moving units: one hands the offset of an animated skin over to the body,
 * one judges a wall by its tag, and one turns a unit to a target that may be gone.
 */
#include "game/movement/MovementUtility.h"

#include "engine/physics/CastHit.h"
#include "engine/physics/Collider.h"
#include "engine/scene/SceneObject.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/UnitLayers.h"
#include "game/units/UnitSkin.h"

namespace rooftop {

void ApplyRootMotion(IUnitAnimator& animator, IUnitBody& body)
{
	SceneObject* skin = animator.ApplyRootMotion() ? animator.Skin().Transform() : nullptr;
	if (!skin || skin->LocalPosition() == Vector3::Zero)
		return;
	const Vector3 way = skin->LocalPosition();
	// Cleared before the body moves, so that the same offset isn't applied again in the next call.
	skin->SetLocalPosition(Vector3::Zero);
	// The offset is local to the skin: a step along its forward axis becomes one along the body's.
	// The height is taken unturned.
	const Vector3 turned = Quaternion::FromTo(Vector3::Forward, body.Forward()) * way;
	body.Move({turned.x, way.y, turned.z});
}

bool IsWalkable(const CastHit& wall)
{
	// The hit must have a collider, as it is read without a test.
	const ObjectTag& tag = wall.Collider->Object().Tag();
	return tag != ObjectTag(TagName::UnWalkable) && tag != ObjectTag(TagName::InvisibleBarrier);
}

void LookAtTarget(IUnitMovement& movement, const Ref<SceneObject>& target, bool ignoreState)
{
	if (target)
		movement.LookAtTarget(target->Position(), ignoreState);
}

} // namespace rooftop
