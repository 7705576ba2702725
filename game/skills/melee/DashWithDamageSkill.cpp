/*
 * Turns the unit to the stick's direction and plays the dash clip, with the evading attribute and
 * a layer of its own applied first. Damage is dealt between two animator events, which open and
 * close a long attack.
 */
#include "game/skills/melee/DashWithDamageSkill.h"

#include "game/combat/LongAttacks.h"
#include "game/skills/Makes.h"
#include "game/skills/steps/TurnStates.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAnimatorUtility.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitLayers.h"
#include "game/units/UnitMotion.h"

namespace rooftop {

DESCRIBE_DERIVED(DashWithDamageSkillModel, ActiveSkillModel, Combo)
MAKES(DashWithDamageSkillModel, DashWithDamageSkill)

void DashWithDamageSkillModel::Check() const { Combo.CheckHasAttacks(1); }

Flow<> DashWithDamageSkill::SkillSequence()
{
	_changes.Apply(Unit(), UnitAttribute::Evading);
	_changes.UseLayer(Unit(), LayerName::Skill); // so that the unit gets past those whom it hits
	co_await Play<TurnToJoystickDirectionState>(Unit().State().PureStickDirection());
	co_await StartTrigger(_dash.AttackTrigger);
}

void DashWithDamageSkill::AnimatorEventsListener(std::string_view event)
{
	// Passed on as the time in seconds for which somebody already hit is spared.
	constexpr float SparedFor = 0.3f;
	if (event == AnimatorEventsConfig::StartLongAttack)
		StartLongAttack(Unit(), ConstructDamage(_dash), InteractionMode::Opposite, SparedFor);
	else if (event == AnimatorEventsConfig::StopLongAttack)
		StopLongAttack(Unit());
}

void DashWithDamageSkill::FinalizeSkill()
{
	ResetSkinLookDirection(Unit());
	// Closes the long attack again, because a skill that ends early may not get its StopLongAttack
	// event and would go on hitting.
	StopLongAttack(Unit());
}

} // namespace rooftop
