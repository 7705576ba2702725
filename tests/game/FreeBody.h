/*
 * Gives tests a unit's body that keeps its place in a scene object and its velocity and size in
 * plain fields. Moves set the position directly, without collisions. ApplyGravity changes the
 * velocity and ApplyVelocity moves the object by it, so a fall needs both calls in a step. The
 * scene object is made in the current Scenes, so these have to be in place before a body is
 * constructed.
 */
#pragma once

#include "engine/physics/CharacterController.h"
#include "engine/scene/Scenes.h"
#include "game/movement/CharacterControllerConfig.h"
#include "game/movement/IUnitBody.h"

namespace rooftop {

// A body for tests that goes wherever it is told: nothing is in its way.
class FreeBody : public IUnitBody
{
public:
	SceneObject& Object = Scenes::Current().Create("body");
	// Set by the test; no move or fall changes it.
	bool IsGroundedPart = true;
	CharacterControllerConfig Size{{0, 1, 0}, 0.5f, 2};

	SceneObject& Transform() const override { return Object; }
	Vector3 Position() const override { return Object.Position(); }
	// Worked out from the height alone: 2 gives a centre 1 above the position, whatever else Size
	// holds.
	Vector3 ColliderCenter() const override { return Position() + Vector3::Up * (Size.Height / 2); }
	Vector3 Forward() const override { return Object.Forward(); }
	void SetForward(const Vector3& forward) override { Object.SetRotation(Quaternion::Look(forward, Vector3::Up)); }
	float Radius() const override { return Size.Radius; }
	void SetRadius(float radius) override { Size.Radius = radius; }
	float Height() const override { return Size.Height; }
	void SetColliderSize(const CharacterControllerConfig& size) override { Size = size; }
	// The type is qualified because the method's name hides it in this class. The component is
	// added if the object has none yet, which a const method can do through the reference.
	rooftop::CharacterController& CharacterController() const override
	{
		return Object.FindOrAdd<rooftop::CharacterController>();
	}
	Collider* BodyCollider() const override { return nullptr; }
	bool IsTrigger() const override { return false; }
	void SetIsTrigger(bool) override {}
	bool IsGrounded() const override { return IsGroundedPart; }
	Vector3 StartFallingPosition() const override { return {}; }
	Vector3 Velocity() const override { return _velocity; }
	void SetVelocity(const Vector3& velocity) override { _velocity = velocity; }
	Vector3 HorizontalVelocity() const override { return {_velocity.x, 0, _velocity.z}; }
	void ApplyVelocity(float deltaTime) override { Move(_velocity * deltaTime); }
	bool Gravity() const override { return _hasGravity; }
	void SetGravity(bool isOn) override { _hasGravity = isOn; }
	float CalculatedMaxFallSpeed() const override { return _hasGravity ? 30 : 0; }
	// Takes 20 a second off y and isn't held to CalculatedMaxFallSpeed: 2 seconds from rest give
	// -40.
	void ApplyGravity(float deltaTime) override { _velocity.y -= _hasGravity ? 20 * deltaTime : 0; }
	void Move(const Vector3& offset) override { Object.SetPosition(Position() + offset); }
	void ForceMoveTo(const Vector3& position) override { Object.SetPosition(position); }
	void MoveTo(const Vector3& position) override { Object.SetPosition(position); }
	void MoveToAnimator() override {}
	void MoveAnimatorToBody() override {}
	void Destroy() override { Object.Destroy(); }
	// Nothing in this class raises these events; disabling and destroying share one, and the three
	// contacts another.
	const Event<IUnit&>& OnUnitDisable() const override { return _unitEvent; }
	const Event<IUnit&>& OnUnitDestroyed() const override { return _unitEvent; }
	const Event<SceneObject&>& TriggerInvoked() const override { return _contact; }
	const Event<SceneObject&>& CollisionEnterInvoked() const override { return _contact; }
	const Event<SceneObject&>& CollisionExitInvoked() const override { return _contact; }

private:
	Vector3 _velocity;
	bool _hasGravity = true;
	Event<IUnit&> _unitEvent;
	Event<SceneObject&> _contact;
};

} // namespace rooftop
