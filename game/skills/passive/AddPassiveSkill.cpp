#include "game/skills/passive/AddPassiveSkill.h"

#include "base/container/Container.h"
#include "engine/assets/ContentRule.h"
#include "game/combat/ICombatManager.h"
#include "game/skills/IPassiveSkillsManager.h"
#include "game/units/IUnit.h"

namespace rooftop {

DESCRIBE_DERIVED(AddPassiveSkillModel, ActiveSkillModel, PassiveSkill)
RULE(AddPassiveSkillModel, PassiveSkill, Needed())

std::shared_ptr<IActiveSkill> AddPassiveSkillModel::CreateSkill(IUnit& unit, Container& services) const
{
	return services.Create<AddPassiveSkill>(unit, *this);
}

Flow<> AddPassiveSkill::SkillSequence()
{
	Unit().CombatManager().PassiveSkills().Add(_model.PassiveSkill);
	co_return;
}

} // namespace rooftop
