/*
 * Evaluates conditions on a list of attributes, where a single test looks for one attribute and
 * the two groups pass the question on to their members.
 */
#include "game/units/conditions/AttributeConditions.h"

#include <algorithm>

namespace rooftop {

DESCRIBE(AttributesCondition, Attribute, Operator)
DESCRIBE(AttributesAndCondition, AndConditions)
DESCRIBE(AttributesOrCondition, OrConditions)

bool AttributesCondition::IsPassed(std::span<const UnitAttribute> attributes) const
{
	const bool isThere = std::ranges::find(attributes, Attribute) != attributes.end();
	// Included wants the attribute there, the other operator wants it absent: if it is absent,
	// false == false holds.
	return isThere == (Operator == AttributeConditionOperator::Included);
}

bool AttributesAndCondition::IsPassed(std::span<const UnitAttribute> attributes) const
{
	// An unset entry makes the whole group fail, whereas in the Or group below it is merely passed
	// over.
	return std::ranges::all_of(AndConditions, [&](const auto& one) { return one && one->IsPassed(attributes); });
}

bool AttributesAndCondition::AsksFor(UnitAttribute attribute) const
{
	// One member that asks is enough, although passing needs all of them.
	return std::ranges::any_of(AndConditions, [&](const auto& one) { return one && one->AsksFor(attribute); });
}

bool AttributesOrCondition::IsPassed(std::span<const UnitAttribute> attributes) const
{
	return std::ranges::any_of(OrConditions, [&](const auto& one) { return one && one->IsPassed(attributes); });
}

bool AttributesOrCondition::AsksFor(UnitAttribute attribute) const
{
	return std::ranges::any_of(OrConditions, [&](const auto& one) { return one && one->AsksFor(attribute); });
}

} // namespace rooftop
