/*
 * Gives a unit its physical body: shape, position, velocity, gravity and contacts. Enemies are
 * moved by a `TransformMover`, other units by their `CharacterController`, and `Move` and
 * `IsGrounded` choose between the two. Whenever the unit's attributes change, `RecalculateState`
 * notes the start or end of a fall and fits the collider to what the unit does. `ApplyGravity`
 * only changes the velocity; `ApplyVelocity` then turns it into movement.
 */
#include "game/movement/body/UnitBody.h"

#include "base/text/Format.h"
#include "engine/frame/FrameLoop.h"
#include "engine/physics/CharacterController.h"
#include "engine/scene/SceneObject.h"
#include "game/core/GameTime.h"
#include "game/movement/MovementUtility.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/IUnitStats.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitPreset.h"
#include "game/units/UnitSettings.h"
#include "game/units/UnitSkin.h"
#include "studio/DevLogs.h"
#include "studio/maths/Vector2Utility.h"

namespace rooftop {

DESCRIBE_DERIVED(UnitBody, UnitComponent, BaseCollider, ClimbCollider, WallRunningCollider, GlideCollider, HitCollider,
	EnableOverlapRecovery)

void UnitBody::WhenCreated()
{
	Unit(); // finds and keeps the unit: for a body that never becomes active, it would be too late when it is destroyed
	CharacterController().EnableOverlapRecovery = EnableOverlapRecovery;
	SetIsTrigger(false);
}

void UnitBody::WhenEnabled()
{
	const UnitSettings& settings = Unit().Settings();
	const float* ownGravity = settings.GravityAccelerations.Find(Unit().Stats().Preset().Id);
	// A preset may have a gravity of its own; without one the default holds.
	_gravityAcceleration = ownGravity ? *ownGravity : settings.DefaultGravityAcceleration;
	// Made once and kept when the body is disabled and enabled again.
	if (Unit().Team() == UnitType::Enemy && !_transformMover)
		_transformMover.emplace();

	_startFallingPosition = Position();
	_attributes = Unit().State().Attributes().OnAttributesChanged().Subscribe([this] { RecalculateState(); });
	// Attributes may have changed while nobody listened, so the state is worked out once by hand.
	RecalculateState();
}

void UnitBody::WhenDisabled()
{
	// Dropped first, so that attributes changed by listeners of `_disabled` don't reshape this
	// body.
	_attributes = {};
	_disabled.Tell(Unit());
}

void UnitBody::RecalculateState()
{
	NoteFall();
	if (!Unit().State().Attributes().Has(UnitAttribute::UsingSkill)) // a skill keeps the shape that it began with
		SetColliderSize(FittingShape());
}

void UnitBody::NoteFall()
{
	const IUnitAttributesState& attributes = Unit().State().Attributes();
	if (!attributes.Has(UnitAttribute::InAir))
		_isFalling = false;
	else if (!_isFalling && !attributes.Has(UnitAttribute::CinematicPlaying))
	{
		// Only the first call in the air sets the start; later changes of attributes must not move
		// it. During a cinematic the start waits until the attributes change without it.
		_isFalling = true;
		_startFallingPosition = Position();
	}
}

const CharacterControllerConfig& UnitBody::FittingShape() const
{
	const IUnitAttributesState& attributes = Unit().State().Attributes();
	// The order decides when several attributes are set at once: climbing goes before gliding, and
	// gliding before wall running.
	if (attributes.Has(UnitAttribute::Climbing))
		return ClimbCollider;
	if (attributes.Has(UnitAttribute::GlidingInAir))
		return GlideCollider;
	if (attributes.Has(UnitAttribute::WallRunning))
		return WallRunningCollider;
	return BaseCollider;
}

rooftop::CharacterController& UnitBody::CharacterController() const
{
	// Looked up on first use and then kept, so it also works before `WhenCreated` has run.
	if (!_character.IsSet())
	{
		auto* character = Object().Find<rooftop::CharacterController>();
		if (!character)
			throw InvalidOperationException(Format("The body of {0} needs a CharacterController.", Object().Path()));
		_character = character;
	}
	return *_character;
}

void UnitBody::SetColliderSize(const CharacterControllerConfig& size)
{
	// Sizes that stay the same aren't set again, since each change makes physics search anew for what the body touches.
	rooftop::CharacterController& character = CharacterController();
	if (Vector3(character.Center) == size.Center && character.Radius == size.Radius && character.Height == size.Height)
		return;
	character.Center = size.Center;
	character.Radius = size.Radius;
	character.Height = size.Height;
}

// In world units, while the controller's own radius is without scale: 0.5 at a scale of 2 gives 1.
float UnitBody::Radius() const { return CharacterController().Radius * Object().WorldScale().x; }

void UnitBody::SetRadius(float radius)
{
	// `BaseCollider` changes too, or else the next `RecalculateState` would bring back the old
	// radius.
	BaseCollider.Radius = radius;
	CharacterController().Radius = radius;
}

float UnitBody::Height() const { return CharacterController().Height * Object().WorldScale().y; }

bool UnitBody::IsTrigger() const { return !CharacterController().DetectsCollisions; }
void UnitBody::SetIsTrigger(bool isTrigger) { CharacterController().DetectsCollisions = !isTrigger; }

Vector3 UnitBody::Position() const { return Object().Position(); }

Vector3 UnitBody::ColliderCenter() const { return Position() + Object().Up() * (Height() * 0.5f); }

Vector3 UnitBody::Forward() const { return Object().Forward(); }

void UnitBody::SetForward(const Vector3& direction)
{
	// Only the heading counts, so the body never tips towards a higher or lower target. A
	// direction straight up or down leaves zero and is ignored.
	const Vector3 heading = Vector2Utility::SetYAxis(direction, 0).Normalized();
	if (heading != Vector3::Zero && heading != Forward())
		Object().SetRotation(Quaternion::Look(heading));
}

bool UnitBody::IsGrounded() const
{
	return _transformMover ? _transformMover->IsGrounded(Object()) : CharacterController().IsGrounded();
}

// Without gravity it is 0, so in `ApplyVelocity` only a velocity of zero counts as resting.
float UnitBody::CalculatedMaxFallSpeed() const { return _hasGravity ? Unit().Settings().MaxFallSpeed : 0; }

void UnitBody::ApplyVelocity(float deltaTime)
{
	if (_head)
		SlideOffHead(deltaTime);
	// On the ground, a velocity that only presses the unit down needn't move it.
	if (_velocity + Vector3::Up * CalculatedMaxFallSpeed() == Vector3::Zero && IsGrounded())
		return;
	// A velocity of 4 for 0.1 s at a time scale of 0.5 moves it by 0.2.
	Move(_velocity * (deltaTime * FrameLoop::Current().Time().TimeScale()));
}

// Moves the unit off the head of another one, since up there the two couldn't hit each other.
void UnitBody::SlideOffHead(float deltaTime)
{
	constexpr float Speed = 3;
	const Vector3 way = Position() - _head->Object().Position();
	const Vector3 aside = Vector2Utility::SetYAxis(way, 0);
	// With a height of 2 and a radius of 0.5, it is off the head once it is less than 1 above the
	// other's position or more than 1 to the side.
	if (way.y < Height() / 2 || aside.Length() > 2 * Radius())
		_head = nullptr;
	else
		Move((aside == Vector3::Zero ? Forward() : aside.Normalized()) * (Speed * deltaTime));
}

void UnitBody::ApplyGravity(float deltaTime)
{
	if (!_hasGravity)
		return;
	const float step = _gravityAcceleration * deltaTime * FrameLoop::Current().Time().TimeScale();
	// With a gravity of 20, a step of 0.1 s takes an upward 5 to 3. The fall never gets faster
	// than the maximum.
	_velocity.y = MoveTowards(_velocity.y, -CalculatedMaxFallSpeed(), step);
}

void UnitBody::Move(const Vector3& offset)
{
	// The mover wants the height of the hips, for which half the body's height is taken.
	if (_transformMover)
		_transformMover->Move(Object(), offset, Height() * 0.5f, CharacterController().Radius);
	else
		CharacterController().Move(offset);
}

void UnitBody::MoveTo(const Vector3& position)
{
	Move((position - Position()) * FrameTime());
}

void UnitBody::MoveToAnimator() { ApplyRootMotion(Unit().Animator(), *this); }

void UnitBody::MoveAnimatorToBody()
{
	// Brings the model back to the body after an animation has carried it off.
	if (SceneObject* skin = Unit().Skin().Transform())
		skin->SetLocalPosition(Vector3::Zero);
}

void UnitBody::Destroy()
{
	// Lets a second call pass without doing anything.
	if (!Object().IsGone())
		Object().Destroy();
}

void UnitBody::WhenCharacterHit(const CharacterHit& hit)
{
	// A normal with y above 0.5 is less than 60 degrees from upright, so the unit is on top of the
	// other and not beside it. `ApplyVelocity` then slides it off.
	if (hit.Normal.y > 0.5f && dynamic_cast<rooftop::CharacterController*>(hit.Collider))
		_head = *hit.Collider;
	_touched.Tell(hit.Collider->Object());
}

void UnitBody::WhenCollisionEntered(Collider& other)
{
	DevLogs::Log(Format("Collision {0} with {1}", Object().Name(), other.Object().Name()));
	_touched.Tell(other.Object());
}

void UnitBody::WhenCollisionLeft(Collider& other) { _left.Tell(other.Object()); }

void UnitBody::WhenTriggerEntered(Collider& other) { _triggerTouched.Tell(other.Object()); }

} // namespace rooftop
