#pragma once

#include "base/records/Describe.h"
#include "game/units/IUnitCondition.h"

namespace rooftop {

class IAttributeCondition;
class IDamageAttributeCondition;
struct ActiveSkillModel;

// All hold. So does an empty list.
struct UnitAndCondition final : IUnitCondition
{
	List<Owned<IUnitCondition>> AndConditions = Empty;

	bool IsPassed(const IUnit& unit) const override;

	DESCRIBED(UnitAndCondition)
};

// At least one holds. An empty list doesn't.
struct UnitOrCondition final : IUnitCondition
{
	List<Owned<IUnitCondition>> OrConditions = Empty;

	bool IsPassed(const IUnit& unit) const override;

	DESCRIBED(UnitOrCondition)
};

// Never.
struct UnitFalseCondition final : IUnitCondition
{
	bool IsPassed(const IUnit&) const override { return false; }

	DESCRIBED(UnitFalseCondition)
};

// The unit has more than this part of its health.
struct UnitHealthCondition final : IUnitCondition
{
	float Health = 0; // 1 is all of it

	bool IsPassed(const IUnit& unit) const override;

	DESCRIBED(UnitHealthCondition)
};

struct UnitAttributesCondition final : IUnitCondition
{
	Owned<IAttributeCondition> AttributesCondition;

	bool IsPassed(const IUnit& unit) const override;

	DESCRIBED(UnitAttributesCondition)
};

// The unit is going through something.
struct UnitHasActiveReactionsCondition final : IUnitCondition
{
	bool IsPassed(const IUnit& unit) const override;

	DESCRIBED(UnitHasActiveReactionsCondition)
};

enum class SkillAvailabilityState
{
	Available = 0,
	NotAvailable = 1,
};
ENUM(SkillAvailabilityState, Available, NotAvailable)

// The unit could use the skill now, or couldn't.
struct UnitSkillAvailableCondition final : IUnitCondition
{
	std::shared_ptr<const ActiveSkillModel> Skill;
	SkillAvailabilityState State = SkillAvailabilityState::Available;

	bool IsPassed(const IUnit& unit) const override;

	DESCRIBED(UnitSkillAvailableCondition)
};

// The hit is of this kind, and the unit is like this. What isn't set holds.
struct CanPierceDamageCondition final : ICanPierceDamageCondition
{
	Owned<IUnitCondition> AttributesCondition;
	Owned<IDamageAttributeCondition> AttackCondition;

	bool IsPassed(const IUnit& unit, std::span<const DamageAttribute> attributes) const override;

	DESCRIBED(CanPierceDamageCondition)
};

// All hold. So does an empty list.
struct CanPierceDamageAndCondition final : ICanPierceDamageCondition
{
	List<Owned<ICanPierceDamageCondition>> AndConditions = Empty;

	bool IsPassed(const IUnit& unit, std::span<const DamageAttribute> attributes) const override;

	DESCRIBED(CanPierceDamageAndCondition)
};

// At least one holds. An empty list doesn't.
struct CanPierceDamageOrCondition final : ICanPierceDamageCondition
{
	List<Owned<ICanPierceDamageCondition>> OrConditions = Empty;

	bool IsPassed(const IUnit& unit, std::span<const DamageAttribute> attributes) const override;

	DESCRIBED(CanPierceDamageOrCondition)
};

} // namespace rooftop
