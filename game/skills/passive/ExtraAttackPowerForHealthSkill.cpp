/*
 * Raises a stat scaler while the unit's health is at or below a threshold. The state is settled on
 * activation and again with each health change, and a negative bonus counts as zero.
 */
#include "game/skills/passive/ExtraAttackPowerForHealthSkill.h"

#include "game/skills/Makes.h"
#include "game/units/IHealthSystem.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitStats.h"
#include "game/units/StatOperation.h"
#include "game/units/StatsUtility.h"

#include <algorithm>

namespace rooftop {

DESCRIBE_DERIVED(ExtraAttackPowerForHealthModel, PassiveSkillModel, HealthForEnable, AttackPowerBonus)
MAKES(ExtraAttackPowerForHealthModel, ExtraAttackPowerForHealthSkill)

ExtraAttackPowerForHealthSkill::ExtraAttackPowerForHealthSkill(IUnit& unit, const ExtraAttackPowerForHealthModel& model)
	: AbstractPassiveSkill(unit, model), _model(model),
	  _bonus({{StatOperation::Plus, {StatsUtility::AttackPowerHealthBonusScaler, std::max(model.AttackPowerBonus, 0.0f)}}})
{
}

void ExtraAttackPowerForHealthSkill::HandleEvent(UnitEvent event)
{
	// A health change must not bring the bonus back once the skill has ended.
	if (event == UnitEvent::HealthChanged && IsActive())
		SetBonusState();
}

void ExtraAttackPowerForHealthSkill::SetBonusState()
{
	// With HealthForEnable at 0.5, 50 of 100 health has the bonus and 51 loses it.
	if (Unit().Health().Normalize() <= _model.HealthForEnable)
		_bonus.AddTo(Unit().Stats());
	else
		_bonus.RemoveFrom(Unit().Stats());
}

void ExtraAttackPowerForHealthSkill::DisableOnUnit() { _bonus.RemoveFrom(Unit().Stats()); }

} // namespace rooftop
