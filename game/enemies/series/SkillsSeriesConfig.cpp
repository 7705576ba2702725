/*
 * Lists the fields of a series and its steps, and demands that each step has a skill and that its
 * pairs are in rising order.
 */
#include "game/enemies/series/SkillsSeriesConfig.h"

#include "engine/assets/ContentRule.h"
#include "game/skills/SkillModel.h"
#include "game/units/IUnitCondition.h"

namespace rooftop {

DESCRIBE(SkillsSeriesStepConfig, Delay, UseSkillDistance, Skill, DoNotWaitForSkillEnd)
RULE(SkillsSeriesStepConfig, Skill, Needed())
RULE(SkillsSeriesStepConfig, Delay, FromLeastToMost())
RULE(SkillsSeriesStepConfig, UseSkillDistance, FromLeastToMost())
DESCRIBE(SkillsSeriesConfig, IsAvailable, Skills, SeriesCooldown)

} // namespace rooftop
