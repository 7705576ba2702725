/*
 * Answers yes or no questions about a unit from its health, attributes, reactions and skills, and
 * for piercing damage also from the attributes of the hit. Groups ask their members in order and
 * stop as soon as the result is certain. Nothing is stored between calls, so each answer reflects
 * the unit at that moment.
 */
#include "game/units/conditions/UnitConditions.h"

#include "game/combat/ICombatManager.h"
#include "game/combat/IDamageAttributeCondition.h"
#include "game/combat/IUnitReactionManager.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/skills/IActiveSkill.h"
#include "game/skills/SkillModel.h"
#include "game/units/IAttributeCondition.h"
#include "game/units/IHealthSystem.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"

#include <algorithm>

namespace rooftop {

DESCRIBE(UnitAndCondition, AndConditions)
DESCRIBE(UnitOrCondition, OrConditions)
DESCRIBE(UnitFalseCondition)
DESCRIBE(UnitHealthCondition, Health)
DESCRIBE(UnitAttributesCondition, AttributesCondition)
DESCRIBE(UnitHasActiveReactionsCondition)
DESCRIBE(UnitSkillAvailableCondition, Skill, State)
DESCRIBE(CanPierceDamageCondition, AttributesCondition, AttackCondition)
DESCRIBE(CanPierceDamageAndCondition, AndConditions)
DESCRIBE(CanPierceDamageOrCondition, OrConditions)

bool UnitAndCondition::IsPassed(const IUnit& unit) const
{
	// An unset entry fails the group here, but is passed over by the Or group. The groups for
	// piercing damage do the same.
	return std::ranges::all_of(AndConditions, [&](const auto& one) { return one && one->IsPassed(unit); });
}

bool UnitOrCondition::IsPassed(const IUnit& unit) const
{
	return std::ranges::any_of(OrConditions, [&](const auto& one) { return one && one->IsPassed(unit); });
}

// The limit itself doesn't pass: with Health at 0.5, a unit at exactly half fails.
bool UnitHealthCondition::IsPassed(const IUnit& unit) const { return unit.Health().Normalize() > Health; }

bool UnitAttributesCondition::IsPassed(const IUnit& unit) const
{
	// Without an inner condition this fails, unlike CanPierceDamageCondition, where a part that
	// isn't set holds.
	return AttributesCondition && AttributesCondition->IsPassed(unit.State().Attributes().Attributes());
}

bool UnitHasActiveReactionsCondition::IsPassed(const IUnit& unit) const
{
	return unit.CombatManager().ReactionManager().HasActive();
}

bool UnitSkillAvailableCondition::IsPassed(const IUnit& unit) const
{
	// Fails without a skill whatever State says, so NotAvailable doesn't hold either.
	if (!Skill)
		return false;
	IActiveSkill& skill = unit.CombatManager().ActiveSkills().Get(*Skill);
	// Compares two truths: a skill that can't be used gives false, State NotAvailable gives false
	// as well, and so the condition holds.
	return skill.IsAvailable(Skill->SkillFamily, ButtonState::None) == (State == SkillAvailabilityState::Available);
}

bool CanPierceDamageCondition::IsPassed(const IUnit& unit, std::span<const DamageAttribute> attributes) const
{
	// The hit is judged first, and the unit is only asked if the hit passes.
	return (!AttackCondition || AttackCondition->IsPassed(attributes))
		&& (!AttributesCondition || AttributesCondition->IsPassed(unit));
}

bool CanPierceDamageAndCondition::IsPassed(const IUnit& unit, std::span<const DamageAttribute> attributes) const
{
	return std::ranges::all_of(AndConditions, [&](const auto& one) { return one && one->IsPassed(unit, attributes); });
}

bool CanPierceDamageOrCondition::IsPassed(const IUnit& unit, std::span<const DamageAttribute> attributes) const
{
	return std::ranges::any_of(OrConditions, [&](const auto& one) { return one && one->IsPassed(unit, attributes); });
}

} // namespace rooftop
