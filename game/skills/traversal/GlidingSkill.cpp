#include "game/skills/traversal/GlidingSkill.h"

#include "base/container/Container.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"

namespace rooftop {

DESCRIBE_DERIVED(GlidingSkillModel, JumpSkillModel)
DESCRIBE_DERIVED(AltitudeReductionSkillModel, ActiveSkillModel)

std::shared_ptr<IActiveSkill> GlidingSkillModel::CreateSkill(IUnit& unit, Container& services) const
{
	return services.Create<GlidingSkill>(unit, *this);
}

std::shared_ptr<IActiveSkill> AltitudeReductionSkillModel::CreateSkill(IUnit& unit, Container& services) const
{
	return services.Create<AltitudeReductionSkill>(unit, *this);
}

Flow<> GlidingSkill::SkillSequence()
{
	if (Unit().State().IsOnGround())
		co_await JumpSkill::SkillSequence();
}

void GlidingSkill::OnSkillComplete()
{
	Unit().Animator().ToggleTrigger("ShowWings");
	Unit().State().Attributes().TryApply(UnitAttribute::GlidingInAir);
}

} // namespace rooftop
