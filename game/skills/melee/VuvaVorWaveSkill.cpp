/*
 * Sends damage around the unit twice for one hit event: at once with the combo's first attack, and
 * after a delay with the second. `Check` demands both attacks, as the waves pick them by index.
 */
#include "game/skills/melee/VuvaVorWaveSkill.h"

#include "game/movement/IUnitBody.h"
#include "game/skills/Makes.h"
#include "game/units/IUnit.h"
#include "game/units/UnitAnimatorUtility.h"

namespace rooftop {

DESCRIBE_DERIVED(VuvaVorWaveSkillModel, ActiveSkillModel, Combo, FirstWaveRadius, SecondWaveRadius, SecondWaveDelay)
MAKES(VuvaVorWaveSkillModel, VuvaVorWaveSkill)

void VuvaVorWaveSkillModel::Check() const { Combo.CheckHasAttacks(2); }

Flow<> VuvaVorWaveSkill::SkillSequence() { co_await StartTrigger(_model.Combo.SingleAnimation); }

void VuvaVorWaveSkill::AnimatorEventsListener(std::string_view event)
{
	if (event != AnimatorEventsConfig::CheckForHit)
		return;
	_waves.Start(SendSecondWave());
	SendWave(_model.FirstWaveRadius, 0);
}

Flow<> VuvaVorWaveSkill::SendSecondWave()
{
	co_await Delay(_model.SecondWaveDelay);
	SendWave(_model.SecondWaveRadius, 1);
}

// The centre is read at the time of sending, so the second wave starts from where the unit stands
// by then.
void VuvaVorWaveSkill::SendWave(float radius, int attack)
{
	SendDamage(GetTargetsInRadius(Unit().Body().Position(), radius), _model.Combo.Attacks[attack]);
}

} // namespace rooftop
