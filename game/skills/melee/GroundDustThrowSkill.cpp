/*
 * Turns the unit to its target and plays the throw, but leaves the damage to the clip's hit event,
 * so that it lands with the movement.
 */
#include "game/skills/melee/GroundDustThrowSkill.h"

#include "game/combat/ICombatManager.h"
#include "game/skills/Makes.h"
#include "game/skills/steps/TurnStates.h"
#include "game/units/IUnit.h"
#include "game/units/UnitAnimatorUtility.h"

namespace rooftop {

DESCRIBE_DERIVED(GroundDustThrowSkillModel, ActiveSkillModel, GroundDustThrowAnimation, SentDamage)
MAKES(GroundDustThrowSkillModel, GroundDustThrowSkill)

Flow<> GroundDustThrowSkill::SkillSequence()
{
	co_await Play<TurnToTarget>(Target());
	co_await StartTrigger(_model.GroundDustThrowAnimation);
}

void GroundDustThrowSkill::AnimatorEventsListener(std::string_view event)
{
	// Each hit event builds a hit of its own, and one that comes without a target is ignored.
	if (event == AnimatorEventsConfig::CheckForHit && FoundTarget())
		Unit().CombatManager().TrySendDamage(ConstructDamage(_model.SentDamage));
}

} // namespace rooftop
