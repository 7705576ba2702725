/*
 * Conditions on a list of damage attributes, which can be nested because the and-list and the
 * or-list own further conditions of the same interface.
 */
#pragma once

#include "base/records/Describe.h"
#include "game/combat/DamageAttribute.h"
#include "game/combat/IDamageAttributeCondition.h"
#include "game/units/AttributeConditionOperator.h"

namespace rooftop {

// Holds if the attribute is among those given or, with the other operator, if it is missing.
struct DamageAttributeCondition final : IDamageAttributeCondition
{
	DamageAttribute Attribute;
	AttributeConditionOperator Operator = AttributeConditionOperator::Included;

	bool IsPassed(std::span<const DamageAttribute> attributes) const override;

	DESCRIBED(DamageAttributeCondition)
};

// All hold. So does an empty list.
struct DamageAttributesAndCondition final : IDamageAttributeCondition
{
	// May hold an or-list as well: to ask for one of two attributes but not a third, put an
	// or-list and an inverted condition in here.
	List<Owned<IDamageAttributeCondition>> AndConditions = Empty;

	bool IsPassed(std::span<const DamageAttribute> attributes) const override;

	DESCRIBED(DamageAttributesAndCondition)
};

// At least one holds. An empty list doesn't.
struct DamageAttributesOrCondition final : IDamageAttributeCondition
{
	List<Owned<IDamageAttributeCondition>> OrConditions = Empty;

	bool IsPassed(std::span<const DamageAttribute> attributes) const override;

	DESCRIBED(DamageAttributesOrCondition)
};

} // namespace rooftop
