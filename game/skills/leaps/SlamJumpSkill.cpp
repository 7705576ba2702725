/*
 * Leaps towards an enemy or straight ahead and damages those whom the combat manager names around
 * the place of impact. `SkillSequence` moves the unit with the goal that `FindGoal` gives, and the
 * animator's hit event sets off the shake, the haptic and the damage. The tentacles are shown from
 * the turn's end until `FinalizeSkill`.
 */
#include "game/skills/leaps/SlamJumpSkill.h"

#include "game/camera/ICameraManager.h"
#include "game/combat/ICombatManager.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/Makes.h"
#include "game/skills/steps/TurnStates.h"
#include "game/units/AvatarMeshElement.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/UnitAnimatorUtility.h"
#include "game/units/UnitGeometry.h"
#include "game/units/UnitSkin.h"
#include "studio/routines/CoroutineExtention.h"

namespace rooftop {

DESCRIBE_DERIVED(SlamJumpSkillModel, ActiveSkillModel, SlamJumpAnimation, Damage, ShakeCameraSettings, JumpCurve,
	JumpToTargetOffset, JumpOffset)
MAKES(SlamJumpSkillModel, SlamJumpSkill)

Flow<> SlamJumpSkill::SkillSequence()
{
	co_await Play<TurnToTarget>(Target());
	Unit().Skin().SetElementEnabled(AvatarMeshElement::Tentacles, true);
	const float duration = Unit().Animator().SetTrigger(_model.SlamJumpAnimation);
	const Vector3 start = Unit().Body().Position();
	const CoroutineExtention::Lerp leap = [&](float part) {
		Unit().Body().ForceMoveTo(Lerp(start, FindGoal(start), _model.JumpCurve.Evaluate(part)));
	};
	// An animation of 2 seconds gives 1 second of leap and 1 second of waiting on the spot.
	co_await CoroutineExtention::StartLerp(duration * 0.5f, leap);
	co_await Seconds(duration * 0.5f);
}

Vector3 SlamJumpSkill::FindGoal(const Vector3& start) const
{
	const IUnit* target = Target();
	if (target && target->Team() != UnitType::Player)
		return GetTouchingPosition(Unit(), *target, _model.JumpToTargetOffset);
	// Measured from the start, not from the body's present place, or the goal would move away as
	// the unit flies.
	return start + Unit().Body().Forward() * _model.JumpOffset;
}

void SlamJumpSkill::AnimatorEventsListener(std::string_view event)
{
	if (event != AnimatorEventsConfig::CheckForHit)
		return;
	_cameras.Shake(_model.ShakeCameraSettings);
	PlayHaptic(_model.Damage);
	// Searched from where the unit is at the moment of the hit, so others than its target can be
	// struck too. Shake and haptic come even if nobody is found.
	const std::vector<Ref<IUnit>> targets = Unit().CombatManager().GetPotentialTargets(_model.Damage, Unit().Body().Position());
	if (!targets.empty())
		SendDamage(targets, _model.Damage);
}

void SlamJumpSkill::FinalizeSkill() { Unit().Skin().SetElementEnabled(AvatarMeshElement::Tentacles, false); }

} // namespace rooftop
