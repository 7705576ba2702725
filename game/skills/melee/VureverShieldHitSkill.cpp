/*
 * Turns the unit to its target if it has one, then plays one attack, whose hit events send its
 * damage through the combat manager.
 */
#include "game/skills/melee/VureverShieldHitSkill.h"

#include "game/combat/ICombatManager.h"
#include "game/skills/Makes.h"
#include "game/skills/steps/TurnStates.h"
#include "game/units/IUnit.h"
#include "game/units/UnitAnimatorUtility.h"

namespace rooftop {

DESCRIBE_DERIVED(VureverShieldHitSkillModel, ActiveSkillModel, Combo)
MAKES(VureverShieldHitSkillModel, VureverShieldHitSkill)

void VureverShieldHitSkillModel::Check() const { Combo.CheckHasAttacks(1); }

Flow<> VureverShieldHitSkill::SkillSequence()
{
	// Without a target the blow is still struck, just with no turn before it.
	if (IUnit* target = Target())
	{
		co_await Play<TurnToTarget>(target);
		co_await NextFrame();
	}
	co_await StartTrigger(_blow.AttackTrigger);
}

void VureverShieldHitSkill::AnimatorEventsListener(std::string_view event)
{
	if (event == AnimatorEventsConfig::CheckForHit)
		Unit().CombatManager().TrySendDamage(ConstructDamage(_blow));
}

} // namespace rooftop
