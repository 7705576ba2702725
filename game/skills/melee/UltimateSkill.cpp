/*
 * Plays the attacks one after another and sends damage when a clip reports a hit. The sequence
 * advances `_currentAttackIndex`, and the listener reads it to pick the attack.
 */
#include "game/skills/melee/UltimateSkill.h"

#include "game/combat/ICombatManager.h"
#include "game/skills/Makes.h"
#include "game/units/IUnit.h"
#include "game/units/UnitAnimatorUtility.h"

namespace rooftop {

DESCRIBE_DERIVED(UltimateSkillModel, ActiveSkillModel, Combo)
MAKES(UltimateSkillModel, UltimateSkill)

bool UltimateSkill::IsAvailable(std::string_view family, ButtonState button)
{
	return AbstractActiveSkill::IsAvailable(family, button) && !_attacks.IsEmpty();
}

void UltimateSkill::OnUse(ButtonState)
{
	TryInitTarget(&Unit());
	StartSkillSequence();
}

Flow<> UltimateSkill::SkillSequence()
{
	for (_currentAttackIndex = 0; _currentAttackIndex < _attacks.Count(); ++_currentAttackIndex)
		co_await StartTrigger(_attacks[_currentAttackIndex].AttackTrigger);
}

void UltimateSkill::AnimatorEventsListener(std::string_view event)
{
	// Once the loop is through, the index equals the count, so a late event must not reach into
	// the list.
	if (event != AnimatorEventsConfig::CheckForHit || _currentAttackIndex >= _attacks.Count())
		return;
	// A copy, because the priority and the attribute set below must not stay in the model's own
	// attack.
	const auto hit = _attacks[_currentAttackIndex].Copy();
	hit->Priority = _breakPriority;
	if (_currentAttackIndex == _attacks.Count() - 1)
		hit->Add(DamageAttribute::ComboFinished);
	Unit().CombatManager().TrySendDamage(hit);
}

} // namespace rooftop
