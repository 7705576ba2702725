/*
 * An active skill whose whole run is to hand the model's passive skill to the unit's manager.
 */
#include "game/skills/passive/AddPassiveSkill.h"

#include "engine/assets/ContentRule.h"
#include "game/combat/ICombatManager.h"
#include "game/skills/IPassiveSkillsManager.h"
#include "game/skills/Makes.h"
#include "game/units/IUnit.h"

namespace rooftop {

DESCRIBE_DERIVED(AddPassiveSkillModel, ActiveSkillModel, PassiveSkill)
RULE(AddPassiveSkillModel, PassiveSkill, Needed())
MAKES(AddPassiveSkillModel, AddPassiveSkill)

Flow<> AddPassiveSkill::SkillSequence()
{
	Unit().CombatManager().PassiveSkills().Add(_model.PassiveSkill);
	// Nothing is awaited, but this makes the function a coroutine.
	co_return;
}

} // namespace rooftop
