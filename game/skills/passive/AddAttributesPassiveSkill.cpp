#include "game/skills/passive/AddAttributesPassiveSkill.h"

namespace rooftop {

DESCRIBE_DERIVED(AddAttributesModel, PassiveSkillModel, Attributes)

std::shared_ptr<IPassiveSkill> AddAttributesModel::CreateSkill(IUnit& unit, Container&) const
{
	return std::make_shared<AddAttributesPassiveSkill>(unit, *this);
}

} // namespace rooftop
