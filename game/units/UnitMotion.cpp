/*
 * Moves and turns units directly, outside of their usual movement: steering by stick, placing on
 * the ground, reviving, and lining up body and skin. The functions keep no state of their own;
 * they read and change the parts of the unit they are given. PutOnGround looks for the ground
 * first and leaves the rest to PutOnFeet.
 */
#include "game/units/UnitMotion.h"

#include "engine/physics/Physics.h"
#include "engine/scene/SceneObject.h"
#include "game/combat/ICombatManager.h"
#include "game/combat/IDeathHandler.h"
#include "game/core/GameTime.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/movement/MovementStats.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAnimatorUtility.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitSkin.h"
#include "studio/maths/Vector2Utility.h"

namespace rooftop {

static Vector3 OnGround(const Vector3& direction) { return Vector2Utility::SetYAxis(direction, 0).Normalized(); }

void TurnVelocityToForward(const IUnit& unit, const Vector3& velocity)
{
	IUnitBody& body = unit.Body();
	// The turn is measured on the level part but applied to the whole velocity, so speed is kept,
	// and with a level forward the fall is too: (3, -2, 0) becomes (0, -2, 3) for a forward of (0,
	// 0, 1).
	body.SetVelocity(Quaternion::FromTo(Vector2Utility::SetYAxis(velocity, 0), body.Forward()) * velocity);
}

void RotateByInput(const IUnit& unit, Vector2 stickDirection, const SceneObject* camera, float rotateSpeed)
{
	if (unit.State().Attributes().Has(UnitAttribute::BlockAirControls))
		return;
	IUnitBody& body = unit.Body();
	const Vector3 stick = Vector2Utility::IsZero(stickDirection) ? body.Forward()
		: Vector2Utility::ToVector3(stickDirection).Normalized();
	// Two directions of length 1 add up to the one halfway between them: stick (1, 0, 0) and
	// camera (0, 0, 1) aim at 45 degrees. Without a camera the stick decides alone.
	const Vector3 target = stick + (camera ? OnGround(camera->Forward()) : Vector3::Zero);
	if (target.Length() <= ZeroLength)
		return; // the stick is pulled straight back
	const float step = rotateSpeed * FrameTime();
	body.SetForward(
		RotateTowards(body.Transform().LocalRotation(), Quaternion::Look(target), step) * Vector3::Forward);
}

void BringToLife(const IUnit& unit)
{
	unit.DeathHandler().Death(); // if he is dying, or he would fall in the middle of the scene
	unit.DeathHandler().Revive();
}

void PutOnFeet(const IUnit& unit, const Vector3& place)
{
	const UnitAttribute ended[] = {UnitAttribute::OnPillar, UnitAttribute::InAir, UnitAttribute::Crouch,
		UnitAttribute::FloatInAir, UnitAttribute::MovingToWall, UnitAttribute::Climbing, UnitAttribute::WallRunning,
		UnitAttribute::Falling, UnitAttribute::Evading};
	unit.State().Attributes().TryRemove(ended);
	unit.CombatManager().InterruptAll();
	unit.Movement().StopMove();
	unit.Body().SetVelocity(Vector3::Zero);
	unit.Body().Transform().SetPosition(place);
	IUnitAnimator& animator = unit.Animator(); // who is inactive has no movement that tells it
	animator.SetMovementSpeed(0);
	animator.SetAnimatorBool(UnitAnimatorUtility::IsOnPillar, false);
	animator.SetAnimatorBool(UnitAnimatorUtility::IsGrounded, true);
}

Vector3 GroundBelow(const IUnit& unit)
{
	const Vector3 middle = unit.Body().ColliderCenter();
	// The ray ends 1 below height 0: from a middle at 5 it is 6 long. If it meets nothing
	// walkable, the unit's present position is used.
	const auto ground =
		Physics::Current().CastRay({middle, -Vector3::Up}, middle.y + 1, unit.Movement().Settings().WalkableLayer);
	return ground ? ground->Point : unit.Body().Position();
}

void PutOnGround(const IUnit& unit) { PutOnFeet(unit, GroundBelow(unit)); }

// These compare exactly, since small turns add up.
static bool IsUpright(const Quaternion& rotation) { return rotation.x == 0 && rotation.z == 0; }
// With x and z at 0 only a turn about the vertical axis is left, and with y at 0 not even that.
static bool IsNoTurn(const Quaternion& rotation) { return IsUpright(rotation) && rotation.y == 0; }

void ResetSkinLookDirection(const IUnit& unit)
{
	SceneObject* skin = unit.Skin().Transform();
	if (!skin || (IsNoTurn(skin->LocalRotation()) && IsUpright(unit.Body().Transform().LocalRotation())))
		return;
	const IUnitState& state = unit.State();
	// On a wall, or about to go onto one, body and skin keep their directions.
	if (state.IsClimbing() || state.PrepareForClimbing() || state.IsWallRunning()
		|| state.PrepareForWallRunning() || state.WallRunningJumping())
		return;
	// The body must take over the skin's direction before that is reset. With the skin turned 30
	// degrees on a level body, the body turns by 30 and the skin by 0, so the look stays; the
	// other way round, the 30 degrees would be lost.
	unit.Body().SetForward(skin->Forward());
	skin->SetLocalRotation(Quaternion::Identity);
}

} // namespace rooftop
