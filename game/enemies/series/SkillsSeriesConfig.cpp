#include "game/enemies/series/SkillsSeriesConfig.h"

#include "game/skills/SkillModel.h"
#include "game/units/IUnitCondition.h"

namespace rooftop {

DESCRIBE(SkillsSeriesStepConfig, Delay, UseSkillDistance, UseSkillHeight, Skill, DoNotWaitForSkillEnd)
DESCRIBE(SkillsSeriesConfig, IsAvailable, Skills, SeriesCooldown)

} // namespace rooftop
