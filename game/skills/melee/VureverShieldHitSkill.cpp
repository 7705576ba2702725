#include "game/skills/melee/VureverShieldHitSkill.h"

#include "base/container/Container.h"
#include "game/combat/ICombatManager.h"
#include "game/skills/steps/AnimationStates.h"
#include "game/skills/steps/TurnStates.h"
#include "game/units/IUnit.h"
#include "game/units/UnitAnimatorUtility.h"

namespace rooftop {

DESCRIBE_DERIVED(VureverShieldHitSkillModel, ActiveSkillModel, Combo)

void VureverShieldHitSkillModel::Check() const { Combo.CheckHasAttacks(1); }

std::shared_ptr<IActiveSkill> VureverShieldHitSkillModel::CreateSkill(IUnit& unit, Container& services) const
{
	return services.Create<VureverShieldHitSkill>(unit, *this);
}

Flow<> VureverShieldHitSkill::SkillSequence()
{
	if (IUnit* target = Target())
	{
		co_await Play<TurnToTarget>(target);
		co_await NextFrame();
	}
	co_await Play<PlayAnimation>(_blow.AttackTrigger);
}

void VureverShieldHitSkill::AnimatorEventsListener(std::string_view event)
{
	if (event == AnimatorEventsConfig::CheckForHit)
		Unit().CombatManager().TrySendDamage(ConstructDamage(_blow));
}

} // namespace rooftop
