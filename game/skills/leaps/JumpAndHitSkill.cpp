/*
 * Holds two leaping skills. The first settles on one enemy as soon as its availability is asked,
 * leaps at him and strikes nobody else. The second plays a single long animation, moves the unit
 * during part of it and damages whoever is near a bone when the animator reports the hit.
 */
#include "game/skills/leaps/JumpAndHitSkill.h"

#include "engine/scene/SceneObject.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/Makes.h"
#include "game/skills/TargetPositionProvider.h"
#include "game/skills/steps/Blows.h"
#include "game/skills/steps/MotionStates.h"
#include "game/skills/steps/TurnStates.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IsDead.h"
#include "game/units/UnitAnimatorUtility.h"
#include "game/units/UnitLayers.h"

#include <algorithm>

namespace rooftop {

DESCRIBE_DERIVED(JumpAndHitSkillModel, ActiveSkillModel, Jump)
MAKES(JumpAndHitSkillModel, JumpAndHitSkill)
DESCRIBE_DERIVED(JumpAndHitGroundSkillModel, ActiveSkillModel, Combo, SplashDamageRadius, PrepareAttackDuration, JumpDuration,
	JumpHorizontalCurve, NoTargetJumpOffset, SplashDamageBone, SplashOffset)
MAKES(JumpAndHitGroundSkillModel, JumpAndHitGroundSkill)

void JumpAndHitGroundSkillModel::Check() const { Combo.CheckHasAttacks(1); }

// --- Onto one

bool JumpAndHitSkill::IsAvailable(std::string_view family, ButtonState button)
{
	return AbstractActiveSkill::IsAvailable(family, button) && HasTarget();
}

// Keeps the chosen target while he lives and takes the found one only if there is none or he has
// died. So asking again doesn't switch enemies.
bool JumpAndHitSkill::HasTarget()
{
	if (!_target || IsDead(*_target))
		_target = FoundTarget() ? Ref<IUnit>(*FoundTarget()) : Ref<IUnit>();
	return static_cast<bool>(_target);
}

void JumpAndHitSkill::OnUse(ButtonState)
{
	// Asked once more, since the target may have died after `IsAvailable` chose him.
	if (!HasTarget())
		return Interrupt();
	TryInitTarget(_target.Get());
	StartSkillSequence();
}

Flow<> JumpAndHitSkill::SkillSequence()
{
	co_await Play<TurnToTarget>(_target.Get());
	co_await StartTrigger(_model.Jump.JumpPrepareTrigger);
	// The target may have gone during the turn or the preparation. Then the unit stays where it is
	// and only the last animation plays.
	if (_target)
		co_await Play<CurveJumpState>(_model.Jump, RightBefore(Unit(), *_target));
	co_await StartTrigger(_model.Jump.JumpDamageTrigger);
}

void JumpAndHitSkill::AnimatorEventsListener(std::string_view event)
{
	if (event == AnimatorEventsConfig::CheckForHit && _target)
		SendDamage(*_target, _model.Jump.StrikeDamage);
}

// --- Onto the ground

Flow<> JumpAndHitGroundSkill::SkillSequence()
{
	if (Target())
	{
		co_await Play<TurnToTarget>(Target());
		co_await NextFrame();
	}
	_changes.UseLayer(Unit(), LayerName::Skill);
	_changes.SetIsTrigger(Unit());
	const float duration = Unit().Animator().SetTrigger(_model.Combo.Attacks[0].AttackTrigger);
	co_await Seconds(_model.PrepareAttackDuration);
	// The target may have moved during the preparation, so the unit turns once more before it
	// leaps.
	co_await Play<TurnToTarget>(Target());
	co_await Play<LeapState>(Target(), _model.NoTargetJumpOffset, _model.JumpDuration, &_model.JumpHorizontalCurve);
	// Waits out the rest of the animation: 2 seconds less 0.5 of preparation and 0.6 of leap leave
	// 0.9. If the two take longer than the animation, nothing is left to wait for.
	co_await Seconds(std::max(duration - _model.PrepareAttackDuration - _model.JumpDuration, 0.0f));
}

void JumpAndHitGroundSkill::AnimatorEventsListener(std::string_view event)
{
	if (event != AnimatorEventsConfig::CheckForHit)
		return;
	const Vector3 centre = BonePosition(Unit(), _model.SplashDamageBone) + _model.SplashOffset;
	SendDamage(GetTargetsInRadius(centre, _model.SplashDamageRadius), _model.Combo.Attacks[0]);
}

} // namespace rooftop
