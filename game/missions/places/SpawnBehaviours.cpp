/*
 * Applies what a placed unit gets on arrival: an attribute at once, or an animation trigger after
 * a random wait that runs on without its caller.
 */
#include "game/missions/places/ISpawnBehaviour.h"

#include "base/random/RandomServiceProvider.h"
#include "engine/flow/Flows.h"
#include "engine/flow/Waits.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"

namespace rooftop {

DESCRIBE_INTERFACE(ISpawnBehaviour)
DESCRIBE_DERIVED(SetAttributeSpawnBehaviour, ISpawnBehaviour, UnitAttribute)
DESCRIBE_DERIVED(SetIdleAnimationSpawnBehaviour, ISpawnBehaviour, Delay, AnimatorTriggerInfo)

namespace {

// The animation is taken by value because the flow outlasts the call that began it.
Flow<> PlayLater(Ref<IUnit> unit, float delay, AnimatorTriggerInfo animation)
{
	co_await Seconds(delay);
	// Tested after the wait, since the unit may have gone in the meantime.
	if (unit)
		unit->Animator().SetTrigger(animation);
}

} // namespace

void SetAttributeSpawnBehaviour::Apply(IUnit& unit) const { unit.State().Attributes().TryApply(UnitAttribute); }

void SetIdleAnimationSpawnBehaviour::Apply(IUnit& unit) const
{
	// Set at once, so the unit is already marked during the delay.
	unit.State().Attributes().TryApply(UnitAttribute::HasCustomScenarioBehaviour);
	Forget(PlayLater(unit, RandomServiceProvider::GetDefault()->Range(Delay.x, Delay.y), AnimatorTriggerInfo));
}

} // namespace rooftop
