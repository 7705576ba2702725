/*
 * Stuns the target, flies the unit to him and plays the strike, whose damage is dealt on an
 * animator event. SkillSequence picks the combo early, because the stun, the strike's animation
 * and the event handler all read it. Part of what holds the target sits in _held, apart from the
 * skill's other changes, so that the blow can free him before the skill is over.
 */
#include "game/skills/finishers/VuvaVorFatalitySkill.h"

#include "engine/scene/SceneObject.h"
#include "game/combat/UnitConditionPreset.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/Makes.h"
#include "game/skills/steps/Blows.h"
#include "game/skills/steps/MotionStates.h"
#include "game/skills/steps/TurnStates.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/UnitAnimatorUtility.h"
#include "game/units/UnitLayers.h"

#include <algorithm>

namespace rooftop {

DESCRIBE_DERIVED(VuvaVorFatalitySkillModel, ActiveSkillModel, Combo, SpecialUnitCombo, SpecialUnitCondition, MoveAnimation,
	HorizontalCurve, TargetPositionOffset, AttackAnimationDecreaseDuration, HasSplashDamage, SplashRadius)
MAKES(VuvaVorFatalitySkillModel, VuvaVorFatalitySkill)

void VuvaVorFatalitySkillModel::Check() const
{
	// Both combos are checked, as either may be picked in play: two attacks for stun and strike,
	// and a third for the splash.
	for (const ComboModel* combo : {&Combo, &SpecialUnitCombo})
		combo->CheckHasAttacks(HasSplashDamage ? 3 : 2);
}

bool VuvaVorFatalitySkill::IsSpecial(const IUnit* target) const
{
	const auto& condition = _model.SpecialUnitCondition;
	// Without a target, a preset or a condition in it, the plain combo is used.
	return target && condition && condition->Condition && condition->Condition->IsPassed(*target);
}

Flow<> VuvaVorFatalitySkill::SkillSequence()
{
	co_await Play<TurnToTarget>(Target());
	_combo = IsSpecial(Target()) ? &_model.SpecialUnitCombo : &_model.Combo;
	_changes.SetGravity(Unit(), false);
	_changes.UseLayer(Unit(), LayerName::Skill);
	co_await HoldTarget();
	co_await FlyToTarget();
	const float duration = Unit().Animator().SetTrigger(_combo->SingleAnimation);
	co_await Seconds(std::max(duration - _model.AttackAnimationDecreaseDuration, 0.0f));
}

Flow<> VuvaVorFatalitySkill::HoldTarget()
{
	IUnit* target = Target();
	if (!target)
		co_return;
	_held.SetIsTrigger(*target);
	_changes.SetGravity(*target, false);
	_held.UseLayer(*target, LayerName::Skill);
	co_await Strike(*target, _combo->Attacks[0]);
}

Flow<> VuvaVorFatalitySkill::FlyToTarget()
{
	const float duration = Unit().Animator().SetTrigger(_model.MoveAnimation);
	const float length = _model.TargetPositionOffset.Length();
	// Only the sign of x counts, while the distance is the whole length: (-3, 0, 4) gives -5 and
	// (3, 0, 4) gives 5.
	const float gap = _model.TargetPositionOffset.x < 0 ? -length : length;
	if (const IUnit* target = Target())
		co_await Play<JumpToTargetState>(
			TargetPositionProvider(target->Body().Transform()), duration, gap, &_model.HorizontalCurve);
}

void VuvaVorFatalitySkill::AnimatorEventsListener(std::string_view event)
{
	IUnit* target = Target();
	if (event != AnimatorEventsConfig::CheckForHit || !target || !_combo)
		return;
	// He is let go before the damage is sent, so the hit meets him without the trigger and layer
	// changes; his gravity stays with _changes.
	_held.TakeBack();
	if (_model.HasSplashDamage)
		StrikeOneAndOthers(Unit(), target, *ConstructDamage(_combo->Attacks[1]),
			GetTargetsInRadius(target->Body().Position(), _model.SplashRadius), *ConstructDamage(_combo->Attacks[2]));
	else
		SendDamage(*target, _combo->Attacks[1]);
}

} // namespace rooftop
