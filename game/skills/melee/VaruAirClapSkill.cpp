/*
 * Turns the unit to its target, plays the clap, and on a hit event damages those within a radius
 * of a bone.
 */
#include "game/skills/melee/VaruAirClapSkill.h"

#include "game/skills/Makes.h"
#include "game/skills/steps/Blows.h"
#include "game/skills/steps/TurnStates.h"
#include "game/units/IUnit.h"
#include "game/units/UnitAnimatorUtility.h"

namespace rooftop {

DESCRIBE_DERIVED(VaruAirClapSkillModel, ActiveSkillModel, ComboModel, AttackBone, AttackRadius)
MAKES(VaruAirClapSkillModel, VaruAirClapSkill)

void VaruAirClapSkillModel::Check() const { ComboModel.CheckHasAttacks(1); }

Flow<> VaruAirClapSkill::SkillSequence()
{
	co_await Play<TurnToTarget>(Target());
	co_await StartTrigger(_clap.AttackTrigger);
}

void VaruAirClapSkill::AnimatorEventsListener(std::string_view event)
{
	// The bone's position is read at the event, so the centre is where the animation has brought
	// it by then.
	if (event == AnimatorEventsConfig::CheckForHit)
		SendDamage(GetTargetsInRadius(BonePosition(Unit(), _model.AttackBone), _model.AttackRadius), _clap);
}

} // namespace rooftop
