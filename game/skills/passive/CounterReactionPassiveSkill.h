#pragma once

#include "game/combat/CounterReactions.h"
#include "game/skills/SkillModel.h"
#include "game/units/UnitAttribute.h"

namespace rooftop {

// Decides hit by hit whether its unit may give one of its answers, which needs the attributes that this gives and takes.
// Times are seconds.
struct CounterReactionPassiveSkillModel final : PassiveSkillModel
{
	CounterReactionType ReactionType;
	List<UnitAttribute> InstantAttributes = Empty;     // given as long as the skill is active
	List<UnitAttribute> TemporarryAttributes = Empty;  // given only while the unit may answer
	Owned<CounterReactionLaunchCondition> ConditionToTrigger; // which hits may be answered
	int Priority = 0;                                  // hits with a higher one aren't answered
	float Cooldown = 0;                                // seconds without any answer
	int LaunchesForCooldown = 1;                       // the cooldown begins after so many answers
	int LaunchesLimit = 0;                             // answers in the skill's whole life; 0: no limit
	int AttemptsQuantityForLaunch = 0;                 // hits that the unit takes before each answer
	float ResetLaunchAttemptsDelay = 0;                // seconds without a hit until that count starts anew; 0: never

	std::shared_ptr<IPassiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(CounterReactionPassiveSkillModel)
};

} // namespace rooftop
