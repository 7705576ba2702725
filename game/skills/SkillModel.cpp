/*
 * Describes the authored fields of skill models, with content rules for keys, families and
 * cooldowns, and folds a skill's trigger states into one value.
 */
#include "game/skills/SkillModel.h"

#include "engine/assets/ContentRule.h"
#include "game/skills/SearchUnitConfig.h"

namespace rooftop {

DESCRIBE(SkillModel, Key, SkillFamily)
RULE(SkillModel, Key, Defines("skill"))
RULE(SkillModel, SkillFamily, Defines("button"))
DESCRIBE_DERIVED(ActiveSkillModel, SkillModel, MaxCharges, ChargeCooldown, TakeChargeOnComplete,
	TreatChargesAsCooldown, HaveToSpendSkillEnergy, BreakPriority, UseButtonTrigger, AllowRun, UsageRange, SearchConfig,
	ExtraSearchConfigs)
RULE(ActiveSkillModel, ChargeCooldown, AtLeast(0))
DESCRIBE_DERIVED(PassiveSkillModel, SkillModel, Duration)
DESCRIBE(SkillsList, ActiveSkills, PassiveSkills)

ButtonState ActiveSkillModel::UseTrigger() const
{
	// Starts from `None`, so an empty list yields `None`; two listed states yield both, joined by
	// `|`.
	ButtonState all = ButtonState::None;
	for (ButtonState state : UseButtonTrigger)
		all = all | state;
	return all;
}

} // namespace rooftop
