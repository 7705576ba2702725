#include "game/city/loot/ThrowableBehaviours.h"

#include "base/maths/Vector3.h"
#include "base/random/Random.h"
#include "base/random/RandomUtility.h"
#include "engine/flow/Waits.h"
#include "engine/frame/FrameLoop.h"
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

void AbstractJumpThrowableBehaviour::Throw(SceneObject& target)
{
	ITweenable* tweenable = target.FindInChildren<ITweenable>();
	SceneObject& root = tweenable ? tweenable->Root() : target;
	_jump = ObjectTweens::JumpTo(root, target.Position() + GetWay(target), JumpOutHeight, JumpOutDuration);
	if (tweenable)
		_jump.OnComplete(tweenable->GetCallback());
}

Vector3 JumpThrowableBehaviour::GetWay(const SceneObject&) const
{
	return IsRandomDirection ? Vector2Utility::ToVector3(Random::OfEngine().InDisc() * JumpOutRadius) : Vector3::Zero;
}

Vector3 ForwardJumpThrowableBehaviour::GetWay(const SceneObject& target) const
{
	return target.Forward() * JumpOutRadius;
}

void NonRigidbodyThrowableBehaviour::Throw(SceneObject& target)
{
	Random& dice = Random::OfEngine();
	const Vector3 direction = Vector2Utility::ToVector3(dice.InDisc());
	const Vector3 way = direction * dice.NextFloat(0, ThrowDistance);
	_throw.Stop();
	_throw.Start(Fly(target, target.Position(), way));
}

Flow<> NonRigidbodyThrowableBehaviour::Fly(Ref<SceneObject> target, Vector3 start, Vector3 way)
{
	const Clock& clock = FrameLoop::Current().Time();
	for (float time = 0; target; time += clock.DeltaTime())
	{
		const float part = std::min(time / ThrowDuration, 1.0f);
		target->SetPosition(start + way * part + Vector3::Up * (ThrowCurve.Evaluate(part) * ThrowHeight));
		if (part == 1)
			break;
		co_await NextFrame();
	}
}

void RigidbodyThrowableBehaviour::Throw(SceneObject& target)
{
	auto* body = target.Find<Rigidbody>();
	if (!body)
		return;
	body->SetAngularVelocity({0, RandomUtility::GetRandom(EulerRotation), 0});
	body->SetVelocity(Vector3::Zero);
	const float force = RandomUtility::GetRandom(ThrowForce);
	const float up = RandomUtility::GetRandom(TopDropAngle);
	body->AddImpulse(Vector3(1 - up, up, 0).Normalized() * force);
}

} // namespace rooftop
