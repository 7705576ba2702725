/*
 * Gliding that begins on the ground goes through the whole jump first; begun in the air it has
 * nothing to wait for, and in both cases completion opens the wings.
 */
#include "game/skills/traversal/GlidingSkill.h"

#include "game/skills/Makes.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"

namespace rooftop {

DESCRIBE_DERIVED(GlidingSkillModel, JumpSkillModel)
MAKES(GlidingSkillModel, GlidingSkill)
DESCRIBE_DERIVED(AltitudeReductionSkillModel, ActiveSkillModel)
MAKES(AltitudeReductionSkillModel, AltitudeReductionSkill)

Flow<> GlidingSkill::SkillSequence()
{
	// JumpSkill is named outright, since a plain call would start this same sequence again.
	if (Unit().State().IsOnGround())
		co_await JumpSkill::SkillSequence();
}

void GlidingSkill::OnSkillComplete()
{
	Unit().Animator().ToggleTrigger("ShowWings");
	Unit().State().Attributes().TryApply(UnitAttribute::GlidingInAir);
}

} // namespace rooftop
