/*
 * Turns the unit to its target and plays one animation, while each call of StrikeAround deals the
 * combo's next attack to the targets around the unit.
 */
#include "game/skills/finishers/RuvedFatalitySkill.h"

#include "game/movement/IUnitBody.h"
#include "game/skills/Makes.h"
#include "game/skills/steps/TurnStates.h"
#include "game/units/IUnit.h"

namespace rooftop {

DESCRIBE_DERIVED(RuvedFatalitySkillModel, ActiveSkillModel, Combo, SplashRadius, AttackTrigger, ShakeCameraSettings)
MAKES(RuvedFatalitySkillModel, RuvedFatalitySkill)

void RuvedFatalitySkillModel::Check() const { Combo.CheckHasAttacks(2); }

Flow<> RuvedFatalitySkill::SkillSequence()
{
	_attackIndex = 0;
	co_await Play<TurnToTarget>(Target());
	co_await StartTrigger(_model.AttackTrigger);
}

void RuvedFatalitySkill::StrikeAround()
{
	// With two attacks, a third call finds the index at 2 and sends nothing.
	if (_attackIndex < _model.Combo.Attacks.Count())
		SendDamage(GetTargetsInRadius(Unit().Body().Position(), _model.SplashRadius), _model.Combo.Attacks[_attackIndex++]);
}

} // namespace rooftop
