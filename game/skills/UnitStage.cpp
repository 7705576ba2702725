/*
 * Lists the fields of a unit's stage and of its idle settings for their descriptions as records.
 */
#include "game/skills/UnitStage.h"

#include "game/combat/CounterReactions.h"
#include "game/skills/SkillModel.h"

namespace rooftop {

DESCRIBE(IdleSettings, Enabled, IdleSpecial, IdleDefault, MoveStyle)
DESCRIBE(UnitStage, HealthBorders, CustomMovement, EnableStageAnimation, WithoutAnimation, TransitionSkill, PassiveSkills,
	CounterReactions)

} // namespace rooftop
