/*
 * Tests a list of damage attributes: one condition looks for a single attribute, the other two
 * combine the answers of the conditions they own.
 */
#include "game/combat/conditions/DamageAttributeConditions.h"

#include <algorithm>

namespace rooftop {

DESCRIBE(DamageAttributeCondition, Attribute, Operator)
DESCRIBE(DamageAttributesAndCondition, AndConditions)
DESCRIBE(DamageAttributesOrCondition, OrConditions)

bool DamageAttributeCondition::IsPassed(std::span<const DamageAttribute> attributes) const
{
	const bool isThere = std::ranges::find(attributes, Attribute) != attributes.end();
	// With any operator but Included the answer turns around: a missing attribute gives false ==
	// false and passes.
	return isThere == (Operator == AttributeConditionOperator::Included);
}

bool DamageAttributesAndCondition::IsPassed(std::span<const DamageAttribute> attributes) const
{
	// An empty entry fails the whole list here, while the or-list below passes over it.
	return std::ranges::all_of(AndConditions, [&](const auto& one) { return one && one->IsPassed(attributes); });
}

bool DamageAttributesOrCondition::IsPassed(std::span<const DamageAttribute> attributes) const
{
	return std::ranges::any_of(OrConditions, [&](const auto& one) { return one && one->IsPassed(attributes); });
}

} // namespace rooftop
