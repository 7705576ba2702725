/*
 * Turns a unit towards its inflictor, pushes it backwards and up, and follows it to the top of its
 * flight. Then a `FallDownReaction` takes over through `GoOnWith`. Velocity is set by hand only
 * during the push; after that the loop just watches for the rise to end.
 */
#include "game/combat/reactions/KnockdownReaction.h"

#include "engine/flow/Waits.h"
#include "engine/scene/SceneObject.h"
#include "game/combat/DamageObject.h"
#include "game/combat/ReactionKinds.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/IUnitStats.h"
#include "game/units/IsDead.h"
#include "game/units/StatsUtility.h"
#include "game/units/UnitLayers.h"
#include "game/units/UnitSkin.h"

namespace rooftop {

Flow<> KnockdownReaction::Run()
{
	constexpr float ApplyForceDuration = 0.1f;

	// A copy and not a reference: it keeps the damage alive over the waits below, even if another
	// blow becomes the last hit.
	const std::shared_ptr<DamageObject> hit = Unit().Stats().LastHit().Damage;
	if (!hit)
	{
		// Without this the early return would count as success, and the manager would start what
		// waits next.
		Interrupt();
		co_return;
	}
	if (IsDead(Unit()))
		_changes.UseLayer(Unit(), LayerName::TransparentUnit); // nobody's blows find him any more
	else
		PassThroughOthers();
	_changes.Apply(Unit(), UnitAttribute::TakingDamage);
	Unit().State().Attributes().TryRemove(UnitAttribute::WallRunning);
	Unit().Movement().StopMove();
	FaceInflictor(hit->Inflictor.Get());
	co_await NextFrame();

	Body().SetGravity(true);
	Unit().Animator().SetTrigger("KnockDown_Up", hit->Effects.KnockDownAnimationIndex);
	co_await NextPhysicsStep();

	// It leaves the ground, if it is strong enough for that.
	const float up = Unit().Stats().GetStaticStat(StaticStatsUtility::KnockDownUpForce);
	const float back = Unit().Stats().GetStaticStat(StaticStatsUtility::KnockDownForwardForce);
	// The push lasts at least 0.1 seconds. With an upward force it goes on until the unit has left
	// the ground, but no longer than `LongestFlight`; without one it ends after 0.1 seconds,
	// grounded or not.
	const float longest = up > 0 ? LongestFlight : ApplyForceDuration;
	for (float time = 0; time < ApplyForceDuration || (Body().IsGrounded() && time < longest); time += FlyOn())
	{
		const Vector3 forward = Body().Forward();
		// The unit faces its inflictor, so backwards is away from it. Facing (0, 0, 1) with back 4
		// and up 6 gives (0, 6, -4).
		Body().SetVelocity({-back * forward.x, up, -back * forward.z});
		co_await NextFrame();
	}

	_changes.Apply(Unit(), UnitAttribute::FlyingUp);
	StartFalling();
	for (float time = 0; time < LongestFlight && Body().Velocity().y >= 0; time += FlyOn())
		co_await NextFrame();
	GoOnWith(Make<FallDownReactionData>());
}

void KnockdownReaction::FaceInflictor(const IUnit* inflictor)
{
	if (!inflictor)
		return;
	Vector3 direction = inflictor->Body().Position() - Body().Position();
	// Without the height difference the body stays upright when the inflictor stands higher or
	// lower.
	direction.y = 0;
	Body().SetForward(direction);
	if (SceneObject* skin = Unit().Skin().Transform())
		skin->SetLocalRotation(Quaternion::Identity);
}

} // namespace rooftop
