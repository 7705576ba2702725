#include "game/skills/melee/GroundDustThrowSkill.h"

#include "base/container/Container.h"
#include "game/combat/ICombatManager.h"
#include "game/skills/steps/AnimationStates.h"
#include "game/skills/steps/TurnStates.h"
#include "game/units/IUnit.h"
#include "game/units/UnitAnimatorUtility.h"

namespace rooftop {

DESCRIBE_DERIVED(GroundDustThrowSkillModel, ActiveSkillModel, GroundDustThrowAnimation, SentDamage)

std::shared_ptr<IActiveSkill> GroundDustThrowSkillModel::CreateSkill(IUnit& unit, Container& services) const
{
	return services.Create<GroundDustThrowSkill>(unit, *this);
}

Flow<> GroundDustThrowSkill::SkillSequence()
{
	co_await Play<TurnToTarget>(Target());
	co_await Play<PlayAnimation>(_model.GroundDustThrowAnimation);
}

void GroundDustThrowSkill::AnimatorEventsListener(std::string_view event)
{
	if (event == AnimatorEventsConfig::CheckForHit && FoundTarget())
		Unit().CombatManager().TrySendDamage(ConstructDamage(_model.SentDamage));
}

} // namespace rooftop
