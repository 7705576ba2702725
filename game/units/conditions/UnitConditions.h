#pragma once

#include "base/records/Describe.h"
#include "game/units/IUnitCondition.h"

namespace rooftop {

class IAttributeCondition;
class IDamageAttributeCondition;
struct ActiveSkillModel;

// Holds if all conditions hold, also if there are none.
struct UnitAndCondition final : IUnitCondition
{
	List<Owned<IUnitCondition>> AndConditions = Empty;

	bool IsPassed(const IUnit& unit) const override;

	DESCRIBED(UnitAndCondition)
};

// Holds if at least one condition holds.
struct UnitOrCondition final : IUnitCondition
{
	List<Owned<IUnitCondition>> OrConditions = Empty;

	bool IsPassed(const IUnit& unit) const override;

	DESCRIBED(UnitOrCondition)
};

// Never holds.
struct UnitFalseCondition final : IUnitCondition
{
	bool IsPassed(const IUnit&) const override { return false; }

	DESCRIBED(UnitFalseCondition)
};

// Holds if the unit has more than this part of its health.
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

// Holds while a reaction of the unit runs.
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

// Holds if the unit could use the skill now, or if it couldn't.
struct UnitSkillAvailableCondition final : IUnitCondition
{
	std::shared_ptr<const ActiveSkillModel> Skill;
	SkillAvailabilityState State = SkillAvailabilityState::Available;

	bool IsPassed(const IUnit& unit) const override;

	DESCRIBED(UnitSkillAvailableCondition)
};

// Holds if both the unit and the hit meet their condition. A condition that isn't set always holds.
struct CanPierceDamageCondition final : ICanPierceDamageCondition
{
	Owned<IUnitCondition> AttributesCondition;
	Owned<IDamageAttributeCondition> AttackCondition;

	bool IsPassed(const IUnit& unit, std::span<const DamageAttribute> attributes) const override;

	DESCRIBED(CanPierceDamageCondition)
};

// Holds if all conditions hold, also if there are none.
struct CanPierceDamageAndCondition final : ICanPierceDamageCondition
{
	List<Owned<ICanPierceDamageCondition>> AndConditions = Empty;

	bool IsPassed(const IUnit& unit, std::span<const DamageAttribute> attributes) const override;

	DESCRIBED(CanPierceDamageAndCondition)
};

// Holds if at least one condition holds.
struct CanPierceDamageOrCondition final : ICanPierceDamageCondition
{
	List<Owned<ICanPierceDamageCondition>> OrConditions = Empty;

	bool IsPassed(const IUnit& unit, std::span<const DamageAttribute> attributes) const override;

	DESCRIBED(CanPierceDamageOrCondition)
};

} // namespace rooftop
