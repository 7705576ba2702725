/*
 * Throws an object out in one of several ways. The jumps and the curve move it by a tween, which
 * the caller gets back, while the Rigidbody version gives it a push and returns an empty tween.
 * The two jumps share one Throw and differ only in GetWay, the offset from start to landing.
 */
#include "game/city/loot/ThrowableBehaviours.h"

#include "base/maths/Vector3.h"
#include "base/random/Random.h"
#include "base/random/RandomUtility.h"
#include "engine/physics/Rigidbody.h"
#include "engine/scene/SceneObject.h"
#include "engine/tween/ObjectTweens.h"
#include "studio/maths/Vector2Utility.h"

namespace rooftop {

DESCRIBE_DERIVED(AbstractJumpThrowableBehaviour, IThrowableBehaviour, JumpOutDuration, JumpOutHeight, JumpOutRadius)
DESCRIBE_DERIVED(JumpThrowableBehaviour, AbstractJumpThrowableBehaviour, IsRandomDirection)
DESCRIBE_DERIVED(ForwardJumpThrowableBehaviour, AbstractJumpThrowableBehaviour)
DESCRIBE_DERIVED(NonRigidbodyThrowableBehaviour, IThrowableBehaviour, ThrowCurve, ThrowHeight, ThrowDistance, ThrowDuration)
DESCRIBE_DERIVED(RigidbodyThrowableBehaviour, IThrowableBehaviour, EulerRotation, ThrowForce, TopDropAngle)

Tween AbstractJumpThrowableBehaviour::Throw(SceneObject& target) const
{
	ITweenable* tweenable = target.FindInChildren<ITweenable>();
	// Only the root of the ITweenable moves if there is one, but the landing point is still
	// measured from the target.
	SceneObject& root = tweenable ? tweenable->Root() : target;
	Tween jump = ObjectTweens::JumpTo(root, target.Position() + GetWay(target), JumpOutHeight, JumpOutDuration);
	if (tweenable)
		jump.OnComplete(tweenable->GetCallback());
	return jump;
}

Vector3 JumpThrowableBehaviour::GetWay(const SceneObject&) const
{
	// Without a random direction the way is zero, so the thing comes down where it started.
	return IsRandomDirection ? Vector2Utility::ToVector3(Random::OfEngine().InDisc() * JumpOutRadius) : Vector3::Zero;
}

Vector3 ForwardJumpThrowableBehaviour::GetWay(const SceneObject& target) const
{
	return target.Forward() * JumpOutRadius;
}

Tween NonRigidbodyThrowableBehaviour::Throw(SceneObject& target) const
{
	Random& dice = Random::OfEngine();
	const Vector3 direction = Vector2Utility::ToVector3(dice.InDisc());
	// The random factor is at most ThrowDistance. With a direction of length 0.5 and a factor of 2
	// the way is 1 long.
	const Vector3 way = direction * dice.NextFloat(0, ThrowDistance);
	// The function keeps a pointer to this behaviour, which must therefore outlive the tween.
	// Halfway, with a curve value of 1 and a height of 2, the thing is at half the way and 2 above
	// it.
	auto fly = [this, way](SceneObject& thing, const Vector3& start, float part) {
		thing.SetPosition(start + way * part + Vector3::Up * (ThrowCurve.Evaluate(part) * ThrowHeight));
	};
	// Linear, so that the curve alone shapes the flight over time.
	return Tween::Of(target, ThrowDuration, &SceneObject::Position, fly).SetEase(Ease::Linear);
}

Tween RigidbodyThrowableBehaviour::Throw(SceneObject& target) const
{
	auto* body = target.Find<Rigidbody>();
	if (!body)
		return {};
	body->SetAngularVelocity({0, RandomUtility::GetRandom(EulerRotation), 0});
	// Clears the speed left from before, so that the throw depends on the new impulse alone.
	body->SetVelocity(Vector3::Zero);
	const float force = RandomUtility::GetRandom(ThrowForce);
	const float up = RandomUtility::GetRandom(TopDropAngle);
	// Scaled to length 1 first, so that the angle doesn't change the strength. An up of 0.8 gives
	// (0.2, 0.8), which becomes about (0.24, 0.97), and a force of 6 makes it (1.46, 5.82).
	body->AddImpulse(Vector3(1 - up, up, 0).Normalized() * force);
	return {};
}

} // namespace rooftop
