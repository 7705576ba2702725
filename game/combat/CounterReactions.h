#pragma once

#include "base/records/Describe.h"
#include "game/units/CounterReactionType.h"

#include <span>

namespace rooftop {

class IDamageAttributeCondition;
class IUnit;
class IUnitCondition;
struct DamageAttribute;
struct UnitReactionData;

// A unit may answer a hit that would interrupt it with a dodge or a blow of its own. Which answers there are, and when
// they may come, is the same for all; what a unit does then is its own.

struct CounterReactionLaunchCondition
{
	Owned<IUnitCondition> AllowedUnitAttributesCondition;
	Owned<IDamageAttributeCondition> TriggerDamageCondition;
	Owned<IDamageAttributeCondition> PiercingDamageCondition; // such hits can't be answered

	bool CanRun(const IUnit& unit, std::span<const DamageAttribute> attributes) const;

	DESCRIBED(CounterReactionLaunchCondition)
};

struct CounterReactionConfig
{
	CounterReactionType CounterReaction;
	Owned<CounterReactionLaunchCondition> Condition; // without a condition this answer is never given

	bool CanRun(const IUnit& unit, std::span<const DamageAttribute> attributes) const;

	DESCRIBED(CounterReactionConfig)
};

// The unit gives the first answer that it can.
struct CounterReactionsConfig
{
	List<CounterReactionConfig> CounterReactions = Empty;

	DESCRIBED(CounterReactionsConfig)
};

struct UnitCounterReactionConfig
{
	CounterReactionType CounterReaction;
	List<Owned<UnitReactionData>> Reactions = Empty;

	DESCRIBED(UnitCounterReactionConfig)
};

// The answers of a kind of unit, or of a weapon that it holds.
struct UnitCounterReactionsConfig
{
	List<UnitCounterReactionConfig> CounterReactions = Empty;

	DESCRIBED(UnitCounterReactionsConfig)
};

// The answers that one unit has. If it has several of one kind, it gives the one that it got first.
class ICounterReactionsManager
{
public:
	virtual ~ICounterReactionsManager() = default;

	// Nothing happens if the unit has no such answer, or already goes through something.
	virtual void Run(const CounterReactionConfig& config) = 0;

	// These are authored answers, told apart by their address.
	virtual void Add(const UnitCounterReactionConfig& config) = 0;
	virtual void Remove(const UnitCounterReactionConfig& config) = 0;
};

} // namespace rooftop
