#include "game/skills/passive/SetUnitStatsPassiveSkill.h"

#include "game/units/IUnit.h"
#include "game/units/IUnitStats.h"

namespace rooftop {

DESCRIBE_DERIVED(SetUnitStatsPassiveSkillModel, PassiveSkillModel, Stats)

std::shared_ptr<IPassiveSkill> SetUnitStatsPassiveSkillModel::CreateSkill(IUnit& unit, Container&) const
{
	return std::make_shared<SetUnitStatsPassiveSkill>(unit, *this);
}

void SetUnitStatsPassiveSkill::EnableOnUnit() { _stats.AddTo(Unit().Stats()); }
void SetUnitStatsPassiveSkill::DisableOnUnit() { _stats.RemoveFrom(Unit().Stats()); }

} // namespace rooftop
