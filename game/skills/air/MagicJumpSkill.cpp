/*
 * Performs an enemy's leap in three stages: take-off, flight and landing. The skill plays the
 * animations, turns the unit and raises the threat, while a controller component on the same unit
 * moves it. Both are given the same duration, so that they finish together. The damage is sent by
 * a hit event of the animator.
 */
#include "game/skills/air/MagicJumpSkill.h"

#include "base/AssertUtils.h"
#include "engine/scene/SceneObject.h"
#include "game/combat/ICombatManager.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/skills/Makes.h"
#include "game/skills/air/MagicJumpController.h"
#include "game/units/AttackThreat.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitState.h"
#include "game/units/SimpleBlobShadow.h"
#include "game/units/UnitAnimatorUtility.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitLayers.h"
#include "game/units/UnitSkin.h"
#include "studio/routines/CoroutineExtention.h"

namespace rooftop {

DESCRIBE_DERIVED(MagicJumpSkillModel, ActiveSkillModel, MaxHeight, JumpBeginAnimation, FlyAnimation,
	FlyAnimationDurationMultiplier, JumpAnimationFactor, InAirAnimationFactor, LandAnimationFactor, ShowAimDelay, LandAnimation,
	LandAttack, AimObject, AimScale, AimColor, LandEffectId)
MAKES(MagicJumpSkillModel, MagicJumpFromTokenSkill)

void MagicJumpSkillModel::Check() const
{
	// The controller divides by these two factors, so they can't be 0. The one for the time in the
	// air is only added, and may be.
	AssertUtils::Greater(JumpAnimationFactor, "JumpAnimationFactor", 0, "0");
	AssertUtils::Greater(LandAnimationFactor, "LandAnimationFactor", 0, "0");
}

// An existing controller is reused, so several such skills of one unit share it, and a new jump
// replaces the one before.
MagicJumpFromTokenSkill::MagicJumpFromTokenSkill(IUnit& unit, const MagicJumpSkillModel& model,
	const IConfigProviderService& configs, const IPlayerProvider& players)
	: TargetFromTokenSkill(unit, model, configs, players), _model(model),
	  _magicJump(unit.Body().Transform().FindOrAdd<MagicJumpController>())
{
}

Flow<> MagicJumpFromTokenSkill::SkillSequence()
{
	_changes.SetGravity(Unit(), false);
	_changes.Apply(Unit(), UnitAttribute::Invulnerable);
	co_await TakeOff();
	co_await FlyToTarget();
	co_await Land();
}

Flow<> MagicJumpFromTokenSkill::TakeOff()
{
	UnitChanges meanwhile;
	meanwhile.Apply(Unit(), UnitAttribute::PreparingToJump);
	if (Target())
		Unit().Movement().LookAtTarget(Target()->Body().Position(), true);
	const ThreatAnimation begin{.AttackTrigger = _model.JumpBeginAnimation, .ThreatScale = 0.5f};
	co_await StartThreatAnimation(Unit(), begin);
}

Flow<> MagicJumpFromTokenSkill::FlyToTarget()
{
	UnitChanges meanwhile;
	meanwhile.UseLayer(Unit(), LayerName::Skill);
	meanwhile.Apply(Unit(), UnitAttribute::InAir);
	meanwhile.Apply(Unit(), UnitAttribute::FlyingUp);
	ShowShadow(false);
	// The multiplier stretches or shortens the flight itself, not the animation: 2 seconds at 1.5
	// make a flight of 3.
	const float duration = Unit().Animator().GetDuration(_model.FlyAnimation) * _model.FlyAnimationDurationMultiplier;
	_magicJump.Jump(Target(), _model, duration);
	Unit().Animator().SetTrigger(_model.FlyAnimation);
	co_await CoroutineExtention::StartLerp(duration, [this](float part) {
		// Goes on from one half, the scale used for the take-off, up to 1; halfway through the
		// flight it is 0.75.
		SetAttackThreatProgress(Unit(), (part + 1) / 2);
		// Null is passed on as well, and then the controller keeps to its last prediction.
		_magicJump.SetJumpTarget(Target()); // asked anew, since the player may have changed heroes
		if (Target())
			Unit().Movement().LookAtTarget(Target()->Body().Position(), true);
	});
}

Flow<> MagicJumpFromTokenSkill::Land()
{
	Unit().State().ResetThreat();
	Unit().Skin().ShowEffect(_model.LandEffectId, Unit().Skin().FootPosition());
	Unit().Skin().ShowDustEffectLand();
	ShowShadow(true);
	co_await StartTrigger(_model.LandAnimation);
}

void MagicJumpFromTokenSkill::AnimatorEventsListener(std::string_view event)
{
	if (event == AnimatorEventsConfig::CheckForHit)
		Unit().CombatManager().TrySendDamage(ConstructDamage(_model.LandAttack));
}

void MagicJumpFromTokenSkill::ShowShadow(bool isShown) const
{
	// A unit may have no shadow.
	if (SimpleBlobShadow* shadow = Unit().Shadow())
		shadow->ChangeVisibility(isShown);
}

// `Land` has shown the shadow already if the skill ran to its end; this is for a skill that was
// broken off in flight, where it is still hidden.
void MagicJumpFromTokenSkill::FinalizeSkill() { ShowShadow(true); }

} // namespace rooftop
