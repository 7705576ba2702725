#include "game/skills/melee/VaruAirClapSkill.h"

#include "base/container/Container.h"
#include "game/skills/steps/AnimationStates.h"
#include "game/skills/steps/Blows.h"
#include "game/skills/steps/TurnStates.h"
#include "game/units/IUnit.h"
#include "game/units/UnitAnimatorUtility.h"

namespace rooftop {

DESCRIBE_DERIVED(VaruAirClapSkillModel, ActiveSkillModel, ComboModel, AttackBone, AttackRadius)

void VaruAirClapSkillModel::Check() const { ComboModel.CheckHasAttacks(1); }

std::shared_ptr<IActiveSkill> VaruAirClapSkillModel::CreateSkill(IUnit& unit, Container& services) const
{
	return services.Create<VaruAirClapSkill>(unit, *this);
}

Flow<> VaruAirClapSkill::SkillSequence()
{
	co_await Play<TurnToTarget>(Target());
	co_await Play<PlayAnimation>(_clap.AttackTrigger);
}

void VaruAirClapSkill::AnimatorEventsListener(std::string_view event)
{
	if (event == AnimatorEventsConfig::CheckForHit)
		SendDamage(GetTargetsInRadius(BonePosition(Unit(), _model.AttackBone), _model.AttackRadius), _clap);
}

} // namespace rooftop
