#include "game/units/conditions/AttributeConditions.h"

#include <algorithm>

namespace rooftop {

DESCRIBE(AttributesCondition, Attribute, Operator)
DESCRIBE(AttributesAndCondition, AndConditions)
DESCRIBE(AttributesOrCondition, OrConditions)

namespace {

std::span<const UnitAttribute> Gather(const List<Owned<IAttributeCondition>>& conditions, std::vector<UnitAttribute>& all)
{
	if (all.empty())
		for (const Owned<IAttributeCondition>& condition : conditions)
			if (condition)
				all.insert(all.end(), condition->Attributes().begin(), condition->Attributes().end());
	return all;
}

} // namespace

bool AttributesCondition::IsPassed(std::span<const UnitAttribute> attributes) const
{
	const bool isThere = std::ranges::find(attributes, Attribute) != attributes.end();
	return isThere == (Operator == AttributeConditionOperator::Included);
}

bool AttributesAndCondition::IsPassed(std::span<const UnitAttribute> attributes) const
{
	return std::ranges::all_of(AndConditions, [&](const auto& one) { return one && one->IsPassed(attributes); });
}

std::span<const UnitAttribute> AttributesAndCondition::Attributes() const { return Gather(AndConditions, _attributes); }

bool AttributesOrCondition::IsPassed(std::span<const UnitAttribute> attributes) const
{
	return std::ranges::any_of(OrConditions, [&](const auto& one) { return one && one->IsPassed(attributes); });
}

std::span<const UnitAttribute> AttributesOrCondition::Attributes() const { return Gather(OrConditions, _attributes); }

} // namespace rooftop
