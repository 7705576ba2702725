/*
 * Turns wishes to move into values in the unit's state, and runs the state machine that belongs to
 * the unit's movement. `Construct` comes first; the machine follows when the combat manager has
 * finished its build, and until then the updates do nothing. In each update the `InAir` attribute
 * is settled before the machine runs. `Move`, `MoveAndLook`, `StopMove` and `TrySlowStop` all end
 * in `Ask`, which writes the directions and the speed but doesn't move the body itself.
 */
#include "game/movement/body/ThirdPersonMovement.h"

#include "base/container/Container.h"
#include "engine/frame/FrameLoop.h"
#include "engine/physics/Physics.h"
#include "engine/scene/Layers.h"
#include "engine/scene/SceneObject.h"
#include "game/combat/ICombatManager.h"
#include "game/core/GameTime.h"
#include "game/core/IDevelopmentSettings.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/MovementUtility.h"
#include "game/movement/sets/AbstractMovementStateMachineFactory.h"
#include "game/movement/states/ThirdPersonMovementStateMachine.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitLayers.h"
#include "game/units/UnitSignals.h"
#include "game/units/UnitSkin.h"
#include "studio/maths/Vector2Utility.h"

namespace rooftop {

DESCRIBE_DERIVED(ThirdPersonMovement, UnitComponent)

ThirdPersonMovement::ThirdPersonMovement() = default;
ThirdPersonMovement::~ThirdPersonMovement() = default;

void ThirdPersonMovement::Construct(const LayersConfig& layers, const IDevelopmentSettings& developmentSettings,
	AbstractMovementStateMachineFactory& factory)
{
	// Only the addresses are kept, so all three must outlive this component.
	_layers = &layers;
	_developmentSettings = &developmentSettings;
	_factory = &factory;
	_built = Unit().CombatManager().OnBuildComplete().Subscribe([this] { TakeStates(); });
}

void ThirdPersonMovement::TakeStates()
{
	// The new machine is made before the old one goes, so if the factory throws, the unit keeps
	// the states it had.
	auto states = _factory->GetStateMachine(Unit());
	DropStates();
	_states = std::move(states);
	_entered = _states->OnEnterState.Subscribe([this](IBaseState& state) { TellState(state); });
}

void ThirdPersonMovement::DropStates()
{
	if (!_states)
		return;
	// Ended before `Exit`, so nothing that happens while the state leaves is told as a new state.
	_entered.End();
	if (IBaseState* state = _states->ActiveState())
		state->Exit();
	FrameLoop::Current().Discard(std::move(_states)); // not deleted at once, since one of them may be running
}

void ThirdPersonMovement::TellState(IBaseState& state)
{
	// States of other kinds are passed over without a signal.
	if (auto* entered = dynamic_cast<IMovementState*>(&state))
		Unit().Events().Tell(MovementStateStartedSignal{*entered});
}

std::string_view ThirdPersonMovement::CurrentMoveTactic() const
{
	const IBaseState* state = _states ? _states->ActiveState() : nullptr;
	return state ? KindName(*state) : std::string_view();
}

void ThirdPersonMovement::SetSettings(const MovementStats& stats)
{
	// Needs `_layers` from `Construct`. It also replaces a speed given earlier to `SetRunSpeed`.
	_settings = {*_layers, stats};
	_runSpeed = stats.RunSpeed;
}

float ThirdPersonMovement::SpeedScale() const { return _developmentSettings->UnitsSpeed() + 1; }

void ThirdPersonMovement::SetRunSpeed(float speed)
{
	// `speed` is the final speed, so the scale is taken out here and `RunSpeed` puts it back: 6 at
	// a scale of 1.5 is kept as 4. Zero and negative speeds change nothing.
	if (speed > 0)
		_runSpeed = speed / SpeedScale();
}

void ThirdPersonMovement::Move(Vector2 moveDirection, bool isRun)
{
	// The unit moves where it has turned to so far, not straight where it was asked to go, so it
	// walks in a curve.
	const Vector2 turned = TurnTowards(moveDirection);
	Ask(turned, turned, GetSpeed(isRun));
}

Vector2 ThirdPersonMovement::TurnTowards(Vector2 direction) const
{
	// Zero has no direction to look in, and it must stay zero so that it still means standing
	// still.
	if (Vector2Utility::IsZero(direction))
		return direction;
	const Quaternion wanted = Quaternion::Look(Vector2Utility::ToVector3(direction));
	const float step = _settings.Stats.RotateAcceleration * FrameTime();
	const Quaternion turned = RotateTowards(Unit().Body().Transform().Rotation(), wanted, step);
	// Made from the forward axis, so the length of `direction` is lost and only its heading
	// counts.
	return Vector2Utility::ToHorizontalVector2(turned * Vector3::Forward);
}

void ThirdPersonMovement::MoveAndLook(Vector2 moveDirection, Vector2 lookDirection, bool isRun)
{
	Ask(moveDirection, lookDirection, GetSpeed(isRun));
}

void ThirdPersonMovement::StopMove() { Ask(Vector2::Zero, Vector2::Zero, 0); }

bool ThirdPersonMovement::TrySlowStop()
{
	IUnitState& state = Unit().State();
	if (state.MoveSpeed() <= 0)
	{
		// The speed is already 0, but the body may still have a velocity left over.
		if (Unit().Body().Velocity().SquaredLength() > 0)
			StopMove();
		return true;
	}
	const float step = _settings.Stats.MovementSpeedFading * FrameTime();
	// With a speed of 3, a fading of 10 and a frame of 0.1 s, the speed falls to 2. The call that
	// reaches 0 still returns false; the next one returns true.
	const float speed = MoveTowards(state.MoveSpeed(), 0, step);
	IUnitAnimator& animator = Unit().Animator();
	const float pace = RunSpeed() > 0 ? Clamp01(speed / RunSpeed()) : 0;
	// The sign is kept, so an animation with a negative speed doesn't flip while it slows down.
	animator.SetMovementSpeed(animator.MovementSpeed() < 0 ? -pace : pace);
	Ask(state.MoveDirection(), state.LookDirection(), speed);
	return false;
}

void ThirdPersonMovement::Ask(Vector2 moveDirection, Vector2 lookDirection, float speed)
{
	IUnitState& state = Unit().State();
	// A unit that stands on the ground and is told to stay there doesn't count as acting.
	if (!Vector2Utility::IsZero(moveDirection) || !state.IsOnGround())
		Unit().Animator().HandleAction();
	state.SetMoveDirection(moveDirection);
	state.SetLookDirection(lookDirection);
	state.SetMoveSpeed(speed);
}

void ThirdPersonMovement::LookAtTarget(const Vector3& target, bool ignoreState)
{
	if (IsGone() || (!Unit().CanMove() && !ignoreState))
		return;
	Unit().Body().SetForward(target - Object().Position());
	// A turn left on the skin would add to the body's, and the model would look past the target.
	if (SceneObject* skin = Unit().Skin().Transform())
		skin->SetLocalRotation(Quaternion::Identity);
}

bool ThirdPersonMovement::IsPrepared() const { return _states && IsRunning() && Unit().IsActive(); }

void ThirdPersonMovement::OnUpdate()
{
	if (!IsPrepared())
		return;
	// Whether the unit may change from one state to another depends on this attribute.
	IUnitAttributesState& attributes = Unit().State().Attributes();
	// The body's own answer comes first, which spares the physics search while it is grounded.
	// `UnitBody` listens to changes of the attributes and notes the start of a fall from them.
	if (Unit().Body().IsGrounded() || HasGroundBelow())
		attributes.TryRemove(UnitAttribute::InAir);
	else
		attributes.TryApply(UnitAttribute::InAir);
	_states->OnUpdate();
}

bool ThirdPersonMovement::HasGroundBelow() const
{
	const IUnitBody& body = Unit().Body();
	const IUnitState& state = Unit().State();
	const IUnitAttributesState& attributes = state.Attributes();
	// One ray is enough for enemies. For an upright body it ends a radius below the feet: with a
	// height of 2 and a radius of 0.5 it runs 1.5 down from the centre.
	if (Unit().Team() == UnitType::Enemy)
		return Physics::Current()
			.CastRay({body.ColliderCenter(), -Vector3::Up}, body.Radius() + body.Height() / 2, {_settings.WalkableLayer, false})
			.has_value();

	LayerMask walkable = _settings.WalkableLayer;
	const bool isLeaping = attributes.Has(UnitAttribute::InAir)
		&& (attributes.Has(UnitAttribute::Falling) || attributes.Has(UnitAttribute::PlayingWebJumpAnimation));
	// A player who leaps or floats isn't stopped by decor: touching it doesn't count as ground, so
	// `InAir` stays.
	if (Unit().Team() == UnitType::Player && (isLeaping || state.FloatInAir()))
		walkable = walkable & ~LayerMask(Layers::Current().Find(LayerName::EnvironmentDecor));
	return !Physics::Current().IsFree(Volume::Sphere(body.Position(), body.Radius()), {walkable, false});
}

void ThirdPersonMovement::OnLightUpdate()
{
	if (IsPrepared())
		_states->OnLightUpdate();
}

void ThirdPersonMovement::PhysicsStep()
{
	if (IsPrepared())
		_states->OnFixedUpdate();
}

void ThirdPersonMovement::OnLateUpdate()
{
	const IUnitState& state = Unit().State();
	if (_isRootMotionDisabled || state.IsMoving() || !Unit().IsActive())
		return;
	IUnitAnimator& animator = Unit().Animator();
	// During a player's base attack the flag is left as it is, but the motion is still applied
	// below.
	if (Unit().Team() != UnitType::Player || !state.Attributes().Has(UnitAttribute::UsingBaseAttack))
		animator.SetApplyRootMotion(true);
	ApplyRootMotion(animator, Unit().Body());
}

} // namespace rooftop
