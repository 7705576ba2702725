/*
 * Lays a unit down with a hit animation and gets it up again. `HitAndStandUpReaction` waits out
 * the recovery and hands over to `StandUpReaction`, which checks for death both before the unit
 * rises and after.
 */
#include "game/combat/reactions/StandUpReactions.h"

#include "engine/flow/Waits.h"
#include "game/combat/IDeathHandler.h"
#include "game/combat/ReactionKinds.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/IsDead.h"
#include "game/units/UnitLayers.h"

namespace rooftop {

Flow<> HitAndStandUpReaction::Run()
{
	const auto& data = Data<HitAndStandUpReactionData>();
	_changes.Apply(Unit(), UnitAttribute::TakingDamage);
	Unit().Body().MoveToAnimator();
	Unit().Movement().StopMove();
	const float length = Unit().Animator().TakeHit(data.HitIndex);
	// A recovery of 0 or less means the length of the animation: with a length of 0.8, 1.2 stays
	// 1.2 and 0 becomes 0.8.
	const float recovery = data.RecoveryDuration > 0 ? data.RecoveryDuration : length;
	co_await Seconds(recovery);
	Unit().Body().MoveToAnimator();
	GoOnWith(Make<StandUpReactionData>());
}

Flow<> StandUpReaction::Run()
{
	const auto& data = Data<StandUpReactionData>();
	RestoreLayer(Unit());
	// Kept apart from `_changes`, because it ends halfway, when the unit begins to rise.
	// `StandingUp` is applied before it is taken back, so there is no gap between the two.
	UnitChanges lying;
	lying.Apply(Unit(), UnitAttribute::Laying);
	if (DiesNow())
		co_return;
	co_await Seconds(data.StandUpDelay);

	Unit().Animator().ResetTrigger("StandUp");
	const float length = Unit().Animator().SetTrigger("StandUp", data.StandUpIndex);
	_changes.Apply(Unit(), UnitAttribute::StandingUp);
	lying.TakeBack();
	co_await Seconds(length);
	DiesNow();
}

bool StandUpReaction::DiesNow()
{
	if (!IsDead(Unit()))
		return false;
	Unit().DeathHandler().Death(); // interrupts this, unless it is dead already
	Interrupt();
	return true;
}

} // namespace rooftop
