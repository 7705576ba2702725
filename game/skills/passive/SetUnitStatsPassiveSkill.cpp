/*
 * Puts the authored changes on the unit's own stats when the skill is enabled, and takes the same
 * ones off when it is disabled.
 */
#include "game/skills/passive/SetUnitStatsPassiveSkill.h"

#include "game/skills/Makes.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitStats.h"

namespace rooftop {

DESCRIBE_DERIVED(SetUnitStatsPassiveSkillModel, PassiveSkillModel, Stats)
MAKES(SetUnitStatsPassiveSkillModel, SetUnitStatsPassiveSkill)

void SetUnitStatsPassiveSkill::EnableOnUnit() { _stats.AddTo(Unit().Stats()); }
void SetUnitStatsPassiveSkill::DisableOnUnit() { _stats.RemoveFrom(Unit().Stats()); }

} // namespace rooftop
