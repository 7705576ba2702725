/*
 * Holds the small states around a unit's birth, fall, landing, death and cinematics, which ignore
 * the stick. The falling ones share a pattern: the fixed update adds gravity to the velocity, and
 * Move applies that velocity to the body once a frame. Birth is different, as it falls at a
 * constant speed. What Enter changes on the layer or the animator is undone in Exit, so the two
 * must stay paired.
 */
#include "game/movement/states/SimpleMovementStates.h"

#include "engine/physics/Physics.h"
#include "engine/scene/SceneObject.h"
#include "game/combat/ICombatManager.h"
#include "game/combat/IUnitReactionManager.h"
#include "game/combat/ReactionKinds.h"
#include "game/core/GameTime.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/MovementStats.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAnimatorUtility.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitLayers.h"

namespace rooftop {

DESCRIBE_INTERFACE(EmptyMovementState)
DESCRIBE_INTERFACE(DeadMovementState)
DESCRIBE_INTERFACE(CinematicMovementState)
DESCRIBE_INTERFACE(NonGravityMovementState)
DESCRIBE_INTERFACE(InitializingMovementState)
DESCRIBE_INTERFACE(LandingOnInitializationMovementState)
DESCRIBE_INTERFACE(StartLandingMovementState)
DESCRIBE_INTERFACE(StartFallMovementState)

static constexpr float DeadGroundDistance = 0.5f;
static constexpr float AboveGround = 0.05f; // the search for the ground begins this far above the feet, which may touch it
// Metres a second, without any gravity added.
static constexpr float BirthFallSpeed = 50;

void EmptyMovementState::Exit() { Attributes().TryRemove(UnitAttribute::Crouch); }

void DeadMovementState::Enter()
{
	Attributes().TryRemove(UnitAttribute::Moving);
	ResetLocomotion();
	// The dead unit stays on this layer until Exit restores its own.
	SetLayer(Unit, LayerName::Skill);
	_isLanded = false;
}

void DeadMovementState::Exit() { RestoreLayer(Unit); }

void DeadMovementState::Move(Vector2, Vector2, float)
{
	// After the landing the body is neither moved nor pulled down any more.
	if (_isLanded)
		return;
	const Vector3 up = Body().Transform().Up();
	// The ray covers 0.05 above the feet and 0.5 below them, so a body within half a metre of the
	// ground is put down instead of falling on.
	const auto ground = Physics::Current().CastRay({Body().Position() + up * AboveGround, -up},
		AboveGround + DeadGroundDistance, {Settings().WalkableLayer, false});
	if (ground)
	{
		_isLanded = true;
		Body().Move(up * -ground->Distance); // or else the unit would hang just above the ground
		return;
	}
	// Drops the sideways speed, so the body falls straight down by what OnFixedUpdate has
	// gathered.
	Body().SetVelocity({0, Body().Velocity().y, 0});
	Body().ApplyVelocity(FrameTime());
}

void DeadMovementState::OnFixedUpdate()
{
	if (!_isLanded)
		Body().ApplyGravity(FrameTime());
}

void CinematicMovementState::Enter()
{
	Attributes().TryRemove(UnitAttribute::Landing);
	Body().SetVelocity(Vector3::Zero);
}

void LandingOnInitializationMovementState::Move(Vector2, Vector2, float)
{
	if (State().IsOnGround())
	{
		// Ends the birth as soon as the unit stands, and the fall isn't applied again in that
		// frame.
		Attributes().TryRemove(UnitAttribute::Initialization);
		return;
	}
	Body().SetVelocity({0, -BirthFallSpeed, 0});
	Body().ApplyVelocity(FrameTime());
}

// Otherwise the next state would start with the fall speed of 50.
void LandingOnInitializationMovementState::Exit() { Body().SetVelocity(Vector3::Zero); }

void StartLandingMovementState::Enter()
{
	Unit.CombatManager().ReactionManager().TryStart(Make<GravityLandReactionData>());
}

void StartFallMovementState::Enter()
{
	ResetWalkingSurface();
	// Turns gravity on even if it had been switched off, and Exit leaves it on.
	if (_ignoreDisabledGravity)
		Body().SetGravity(true);
	Attributes().TryRemove(UnitAttribute::Moving);
	Animator().SetMovementSpeed(0);
	Animator().SetAnimatorBool(UnitAnimatorUtility::Falling, true);
}

void StartFallMovementState::Move(Vector2, Vector2, float) { Body().ApplyVelocity(FrameTime()); }

void StartFallMovementState::OnFixedUpdate() { Body().ApplyGravity(FrameTime()); }

void StartFallMovementState::Exit()
{
	RestoreLayer(Unit);
	Animator().SetAnimatorBool(UnitAnimatorUtility::Falling, false);
}

} // namespace rooftop
