#pragma once

#include "base/maths/Curve.h"
#include "base/maths/Vector2.h"
#include "game/city/Throwable.h"

namespace rooftop {

struct Vector3;

// The thing jumps. If it has an `ITweenable`, that is what moves, and it is told when it has landed.
struct AbstractJumpThrowableBehaviour : IThrowableBehaviour
{
	float JumpOutDuration = 1.5f; // seconds
	float JumpOutHeight = 2;
	float JumpOutRadius = 3;

	Tween Throw(SceneObject& target) const final;

	DESCRIBED(AbstractJumpThrowableBehaviour)

private:
	virtual Vector3 GetWay(const SceneObject& target) const = 0;
};

// The thing jumps somewhere within the radius, or straight up.
struct JumpThrowableBehaviour final : AbstractJumpThrowableBehaviour
{
	bool IsRandomDirection = true;

	DESCRIBED(JumpThrowableBehaviour)

private:
	Vector3 GetWay(const SceneObject& target) const override;
};

// The thing jumps ahead, as far as the radius.
struct ForwardJumpThrowableBehaviour final : AbstractJumpThrowableBehaviour
{
	DESCRIBED(ForwardJumpThrowableBehaviour)

private:
	Vector3 GetWay(const SceneObject& target) const override;
};

// Flies somewhere along a curve of heights over the time from 0 to 1.
struct NonRigidbodyThrowableBehaviour final : IThrowableBehaviour
{
	Curve ThrowCurve;
	float ThrowHeight = 2; // where the curve is 1
	float ThrowDistance = 3;
	float ThrowDuration = 1;

	Tween Throw(SceneObject& target) const override;

	DESCRIBED(NonRigidbodyThrowableBehaviour)
};

// The thing is pushed up and aside, with a spin. The rest is up to its Rigidbody.
struct RigidbodyThrowableBehaviour final : IThrowableBehaviour
{
	Vector2 EulerRotation = {600, 1500}; // degrees a second
	Vector2 ThrowForce = {6, 9};
	Vector2 TopDropAngle = {0.7f, 0.9f}; // 1 is straight up, 0 along x

	Tween Throw(SceneObject& target) const override;

	DESCRIBED(RigidbodyThrowableBehaviour)
};

} // namespace rooftop
