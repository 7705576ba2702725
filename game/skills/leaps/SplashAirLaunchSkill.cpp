/*
 * Turns the unit to its target, sends it through a leap with the jump clip and then plays the
 * combo's first attack. SkillSequence drives only motion and animation; the damage is dealt in
 * AnimatorEventsListener when the hit event arrives.
 */
#include "game/skills/leaps/SplashAirLaunchSkill.h"

#include "game/skills/Makes.h"
#include "game/skills/steps/Blows.h"
#include "game/skills/steps/MotionStates.h"
#include "game/skills/steps/TurnStates.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/UnitAnimatorUtility.h"

namespace rooftop {

DESCRIBE_DERIVED(SplashAirLaunchSkillModel, ActiveSkillModel, JumpAnimation, JumpDuration, JumpHorizontalCurve,
	NoTargetJumpOffset, Combo, SplashDamage, SplashDamageRadius, SplashDamageBone, SplashOffset)
MAKES(SplashAirLaunchSkillModel, SplashAirLaunchSkill)

void SplashAirLaunchSkillModel::Check() const { Combo.CheckHasAttacks(1); }

Flow<> SplashAirLaunchSkill::SkillSequence()
{
	co_await Play<TurnToTarget>(Target());
	// Fired without waiting, so that the jump clip and the leap below run side by side.
	Unit().Animator().SetTrigger(_model.JumpAnimation);
	co_await Play<LeapState>(Target(), _model.NoTargetJumpOffset, _model.JumpDuration, &_model.JumpHorizontalCurve);
	co_await StartTrigger(_model.Combo.Attacks[0].AttackTrigger);
}

void SplashAirLaunchSkill::AnimatorEventsListener(std::string_view event)
{
	if (event != AnimatorEventsConfig::CheckForHit)
		return;
	// The centre is worked out when the event comes, so it follows the bone's pose at the moment
	// of the blow.
	const Vector3 centre = BonePosition(Unit(), _model.SplashDamageBone) + _model.SplashOffset;
	StrikeOneAndOthers(Unit(), Target(), *ConstructDamage(_model.Combo.Attacks[0]),
		GetTargetsInRadius(centre, _model.SplashDamageRadius, Target()), *ConstructDamage(_model.SplashDamage));
}

} // namespace rooftop
