/*
 * Both falls move the body each frame until it finds ground or the time is up, and then hand over
 * to the ground hit. They differ when no ground is found: a knocked-down unit hits the ground
 * anyway, while one that merely lost its footing falls on without this reaction.
 */
#include "game/combat/reactions/FallReactions.h"

#include "engine/flow/Waits.h"
#include "game/combat/ReactionKinds.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAnimatorUtility.h"
#include "game/units/UnitSkin.h"

namespace rooftop {

Flow<> FallDownReaction::Run()
{
	_changes.Apply(Unit(), UnitAttribute::InAir);
	_changes.Apply(Unit(), UnitAttribute::FlyingDown);
	PassThroughOthers();
	Unit().Animator().SetTrigger("KnockDown_Down", KnockDownType());
	StartFalling();
	// The time grows by the length of each frame, so the limit holds at any frame rate.
	for (float time = 0; time < LongestFlight && !Body().IsGrounded(); time += FlyOn())
		co_await NextFrame();
	GoOnWith(Make<GroundHitReactionData>());
}

Flow<> GravityLandReaction::Run()
{
	// Already on the ground, it skips the fall and goes straight to the dust and the ground hit.
	if (!Unit().State().IsOnGround())
	{
		PassThroughOthers();
		_changes.Apply(Unit(), UnitAttribute::InAir); // its movement takes it away on the ground
		_changes.Apply(Unit(), UnitAttribute::FlyingDown);
		Unit().Animator().SetAnimatorBool(UnitAnimatorUtility::IsGrounded, false);
		Unit().Animator().SetAnimatorBool(UnitAnimatorUtility::Falling, true);
		StartFalling();
		for (float time = 0; time < LongestFlight && !Unit().State().IsOnGround(); time += FlyOn())
			co_await NextFrame();
		if (!Unit().State().IsOnGround())
			co_return; // nothing to land on: its movement lets it fall on
		Body().Move(-Vector3::Up * Body().Radius()); // the ground that was found may be so far below its feet
		Unit().Movement().StopMove();
	}
	Unit().Skin().ShowDustEffectLand();
	GoOnWith(Make<GroundHitReactionData>());
}

void GravityLandReaction::CleanUp()
{
	// Runs after every ending, also after the early return above, so the falling animation doesn't
	// outlast the reaction.
	AirborneReaction::CleanUp();
	Unit().Animator().SetAnimatorBool(UnitAnimatorUtility::IsGrounded, true);
	Unit().Animator().SetAnimatorBool(UnitAnimatorUtility::Falling, false);
}

} // namespace rooftop
