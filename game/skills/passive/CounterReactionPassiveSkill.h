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
	List<UnitAttribute> InstantAttributes = Empty;     // as long as the skill is active
	List<UnitAttribute> TemporarryAttributes = Empty;  // only while it may answer
	Owned<CounterReactionLaunchCondition> ConditionToTrigger; // which hits count
	int Priority = 0;                                  // hits that are worth more don't
	float Cooldown = 0;                                // in which it doesn't answer
	int LaunchesForCooldown = 1;                       // after so many answers
	int LaunchesLimit = 0;                             // in its whole life; 0 is as often as it likes
	int AttemptsQuantityForLaunch = 0;                 // hits that it takes first, each time
	float ResetLaunchAttemptsDelay = 0;                // so long without any and it counts anew; 0 is never

	std::shared_ptr<IPassiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(CounterReactionPassiveSkillModel)
};

} // namespace rooftop
