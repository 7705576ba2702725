#include "game/skills/finishers/RuvedFatalitySkill.h"

#include "base/container/Container.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/steps/AnimationStates.h"
#include "game/skills/steps/TurnStates.h"
#include "game/units/IUnit.h"

namespace rooftop {

DESCRIBE_DERIVED(RuvedFatalitySkillModel, ActiveSkillModel, Combo, SplashRadius, AttackTrigger, ShakeCameraSettings)

void RuvedFatalitySkillModel::Check() const { Combo.CheckHasAttacks(2); }

std::shared_ptr<IActiveSkill> RuvedFatalitySkillModel::CreateSkill(IUnit& unit, Container& services) const
{
	return services.Create<RuvedFatalitySkill>(unit, *this);
}

Flow<> RuvedFatalitySkill::SkillSequence()
{
	_attackIndex = 0;
	co_await Play<TurnToTarget>(Target());
	co_await Play<PlayAnimation>(_model.AttackTrigger);
}

void RuvedFatalitySkill::StrikeAround()
{
	if (_attackIndex < _model.Combo.Attacks.Count())
		SendDamage(GetTargetsInRadius(Unit().Body().Position(), _model.SplashRadius), _model.Combo.Attacks[_attackIndex++]);
}

} // namespace rooftop
