#pragma once

#include "game/movement/CharacterControllerConfig.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/body/TransformMover.h"
#include "game/units/UnitComponent.h"

#include <optional>

namespace rooftop {

// Needs a `CharacterController` on the same object. Enemies only use it to be found and hit: a `TransformMover` moves them.
class UnitBody : public UnitComponent, public IUnitBody
{
public:
	// The body's shapes: the first on the ground and at the start, the others while the unit climbs, runs on walls or glides.
	CharacterControllerConfig BaseCollider;
	CharacterControllerConfig ClimbCollider;
	CharacterControllerConfig WallRunningCollider;
	CharacterControllerConfig GlideCollider;

	Ref<Collider> HitCollider;         // what `BodyCollider` returns
	bool EnableOverlapRecovery = true; // passed on to the `CharacterController`

	SceneObject& Transform() const override { return Object(); }
	Vector3 Position() const override;
	Vector3 ColliderCenter() const override;
	Vector3 Forward() const override;
	void SetForward(const Vector3& direction) override;

	float Radius() const override;
	void SetRadius(float radius) override;
	float Height() const override;
	void SetColliderSize(const CharacterControllerConfig& size) override;

	rooftop::CharacterController& CharacterController() const override;
	Collider* BodyCollider() const override { return HitCollider ? HitCollider.Get() : nullptr; }
	bool IsTrigger() const override;
	void SetIsTrigger(bool isTrigger) override;

	bool IsGrounded() const override;
	Vector3 StartFallingPosition() const override { return _startFallingPosition; }

	Vector3 Velocity() const override { return _velocity; }
	void SetVelocity(const Vector3& velocity) override { _velocity = velocity; }
	Vector3 HorizontalVelocity() const override { return {_velocity.x, 0, _velocity.z}; }
	void ApplyVelocity(float deltaTime) override;

	bool Gravity() const override { return _hasGravity; }
	void SetGravity(bool isOn) override { _hasGravity = isOn; }
	float CalculatedMaxFallSpeed() const override;
	void ApplyGravity(float deltaTime) override;

	void Move(const Vector3& offset) override;
	void ForceMoveTo(const Vector3& position) override { Move(position - Position()); }
	void MoveTo(const Vector3& position) override;
	void MoveToAnimator() override;
	void MoveAnimatorToBody() override;

	void Destroy() override;

	const Event<IUnit&>& OnUnitDisable() const override { return _disabled; }
	const Event<IUnit&>& OnUnitDestroyed() const override { return _destroyed; }
	const Event<SceneObject&>& TriggerInvoked() const override { return _triggerTouched; }
	const Event<SceneObject&>& CollisionEnterInvoked() const override { return _touched; }
	const Event<SceneObject&>& CollisionExitInvoked() const override { return _left; }

	void WhenCreated() override;
	void WhenEnabled() override;
	void WhenDisabled() override;
	void WhenDestroyed() override { _destroyed.Tell(Unit()); }
	void WhenCharacterHit(const CharacterHit& hit) override;
	void WhenCollisionEntered(Collider& other) override;
	void WhenCollisionLeft(Collider& other) override;
	void WhenTriggerEntered(Collider& other) override;

	DESCRIBED(UnitBody)

private:
	void RecalculateState();
	void NoteFall();
	void SlideOffHead(float deltaTime);
	const CharacterControllerConfig& FittingShape() const;

	mutable Ref<rooftop::CharacterController> _character; // found on first use
	std::optional<TransformMover> _transformMover;        // only enemies have one
	Subscription _attributes;
	Ref<Collider> _head; // another unit, on which this one has landed
	Vector3 _velocity;
	bool _hasGravity = true;
	float _gravityAcceleration = 0;
	Vector3 _startFallingPosition;
	bool _isFalling = false; // from leaving the ground until the landing
	Event<IUnit&> _disabled;
	Event<IUnit&> _destroyed;
	Event<SceneObject&> _triggerTouched;
	Event<SceneObject&> _touched;
	Event<SceneObject&> _left;
};

} // namespace rooftop
