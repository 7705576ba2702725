/*
 * Lifts a unit along a height curve while its launch animation plays. The animation's length sets
 * the time for both: `MoveYAxis` runs beside `Run`, and the reaction is complete when that time is
 * over.
 */
#include "game/combat/reactions/LaunchUpReaction.h"

#include "engine/flow/Waits.h"
#include "engine/scene/SceneObject.h"
#include "game/combat/ReactionKinds.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "studio/routines/CoroutineUtility.h"

namespace rooftop {

Flow<> LaunchUpReaction::Run()
{
	const auto& data = Data<LaunchUpReactionData>();
	PassThroughOthers();
	for (UnitAttribute attribute : {UnitAttribute::InAir, UnitAttribute::FlyingUp, UnitAttribute::LaunchingUp})
		_changes.Apply(Unit(), attribute);
	// The curve alone sets the height, so gravity must not pull against it.
	_changes.SetGravity(Unit(), false);
	co_await EndOfFrame();

	Unit().Movement().StopMove();
	const float length = Unit().Animator().SetTrigger(data.HitInfo);
	Meanwhile(CoroutineUtility::MoveYAxis(Body().Transform(), length, data.HeightScale, data.HeightCurve));
	co_await Seconds(length);
}

} // namespace rooftop
