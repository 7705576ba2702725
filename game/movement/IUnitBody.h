#pragma once

#include "base/events/Event.h"
#include "base/maths/Vector3.h"

namespace rooftop {

class CharacterController;
class Collider;
class IUnit;
class SceneObject;
struct CharacterControllerConfig;

// How a unit stands and moves in the world. Whatever moves a unit does it here.
class IUnitBody
{
public:
	virtual ~IUnitBody() = default;

	virtual SceneObject& Transform() const = 0;
	virtual Vector3 Position() const = 0;        // where its feet are
	virtual Vector3 ColliderCenter() const = 0;
	virtual Vector3 Forward() const = 0;

	// Turns at once, and stays upright. A direction without length changes nothing.
	virtual void SetForward(const Vector3& direction) = 0;

	virtual float Radius() const = 0;
	virtual void SetRadius(float radius) = 0;
	virtual float Height() const = 0;
	virtual void SetColliderSize(const CharacterControllerConfig& size) = 0;

	virtual rooftop::CharacterController& CharacterController() const = 0;
	virtual Collider* BodyCollider() const = 0;
	virtual bool IsTrigger() const = 0;           // whether others pass through the body
	virtual void SetIsTrigger(bool isTrigger) = 0;

	virtual bool IsGrounded() const = 0;
	virtual Vector3 StartFallingPosition() const = 0; // where the unit last left the ground

	// Metres a second. Setting it doesn't move the body yet: `ApplyVelocity` does.
	virtual Vector3 Velocity() const = 0;
	virtual void SetVelocity(const Vector3& velocity) = 0;
	virtual Vector3 HorizontalVelocity() const = 0;
	virtual void ApplyVelocity(float deltaTime) = 0;

	virtual bool Gravity() const = 0;
	virtual void SetGravity(bool isOn) = 0;
	virtual float CalculatedMaxFallSpeed() const = 0; // 0 without gravity

	// Brings the vertical velocity closer to that of a free fall. Only `ApplyVelocity` then moves the body.
	virtual void ApplyGravity(float deltaTime) = 0;

	// These stop at obstacles. They move the body by an offset, to a place, and by this frame's share of the way to a place.
	virtual void Move(const Vector3& offset) = 0;
	virtual void ForceMoveTo(const Vector3& position) = 0;
	virtual void MoveTo(const Vector3& position) = 0;

	// Animations may have carried the skin away from the body. Either the body follows the skin, or the skin returns.
	virtual void MoveToAnimator() = 0;
	virtual void MoveAnimatorToBody() = 0;

	virtual void Destroy() = 0;

	virtual const Event<IUnit&>& OnUnitDisable() const = 0;
	virtual const Event<IUnit&>& OnUnitDestroyed() const = 0;

	// These tell the other object.
	virtual const Event<SceneObject&>& TriggerInvoked() const = 0;
	virtual const Event<SceneObject&>& CollisionEnterInvoked() const = 0;
	virtual const Event<SceneObject&>& CollisionExitInvoked() const = 0;
};

} // namespace rooftop
