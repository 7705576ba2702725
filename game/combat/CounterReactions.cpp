/*
 * Decides from the unit and the damage attributes of a hit whether a counter reaction may start.
 */
#include "game/combat/CounterReactions.h"

#include "game/combat/IDamageAttributeCondition.h"
#include "game/combat/UnitReactionData.h"
#include "game/units/IUnitCondition.h"

namespace rooftop {

DESCRIBE(CounterReactionLaunchCondition, AllowedUnitAttributesCondition, TriggerDamageCondition,
	PiercingDamageCondition)
DESCRIBE(CounterReactionConfig, CounterReaction, Condition)
DESCRIBE(CounterReactionsConfig, CounterReactions)
DESCRIBE(UnitCounterReactionConfig, CounterReaction, Reactions)
DESCRIBE(UnitCounterReactionsConfig, CounterReactions)

bool CounterReactionLaunchCondition::CanRun(const IUnit& unit, std::span<const DamageAttribute> attributes) const
{
	// Without a condition for the unit or the trigger nothing runs, while a missing one for
	// piercing damage blocks nothing. If all three are set and pass, the answer is still no,
	// because piercing damage overrules the trigger.
	return AllowedUnitAttributesCondition && AllowedUnitAttributesCondition->IsPassed(unit) && TriggerDamageCondition
		&& TriggerDamageCondition->IsPassed(attributes)
		&& !(PiercingDamageCondition && PiercingDamageCondition->IsPassed(attributes));
}

bool CounterReactionConfig::CanRun(const IUnit& unit, std::span<const DamageAttribute> attributes) const
{
	return Condition && Condition->CanRun(unit, attributes);
}

} // namespace rooftop
