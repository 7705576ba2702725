#include "game/skills/melee/VuvaVorWaveSkill.h"

#include "base/container/Container.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/steps/AnimationStates.h"
#include "game/units/IUnit.h"
#include "game/units/UnitAnimatorUtility.h"

namespace rooftop {

DESCRIBE_DERIVED(VuvaVorWaveSkillModel, ActiveSkillModel, Combo, FirstWaveRadius, SecondWaveRadius, SecondWaveDelay)

void VuvaVorWaveSkillModel::Check() const { Combo.CheckHasAttacks(2); }

std::shared_ptr<IActiveSkill> VuvaVorWaveSkillModel::CreateSkill(IUnit& unit, Container& services) const
{
	return services.Create<VuvaVorWaveSkill>(unit, *this);
}

Flow<> VuvaVorWaveSkill::SkillSequence() { co_await Play<PlayAnimation>(_model.Combo.SingleAnimation); }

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

void VuvaVorWaveSkill::SendWave(float radius, int attack)
{
	SendDamage(GetTargetsInRadius(Unit().Body().Position(), radius), _model.Combo.Attacks[attack]);
}

} // namespace rooftop
