/*
 * Runs two finishers that turn to the target, play an animation and deal their damage in
 * StrikeAround. The first hits the targets around the unit with a single attack from where it
 * stands. The second stuns its target, winds up, leaps to him and then waits out the rest of the
 * attack's animation; the target gets the combo's first attack and the others get the splash.
 */
#include "game/skills/finishers/VaruFatalitySkills.h"

#include "engine/scene/SceneObject.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/Makes.h"
#include "game/skills/steps/Blows.h"
#include "game/skills/steps/MotionStates.h"
#include "game/skills/steps/TurnStates.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/UnitLayers.h"

#include <algorithm>

namespace rooftop {

DESCRIBE_DERIVED(VaruFatalityImprovedSkillModel, ActiveSkillModel, Combo, SplashRadius, ShakeCameraSettings)
MAKES(VaruFatalityImprovedSkillModel, VaruFatalityImprovedSkill)
DESCRIBE_DERIVED(VaruFatalitySkillModel, ActiveSkillModel, Combo, SplashDamage, StunDamage, PrepareAnimation, PrepareDuration,
	MoveAnimation, MoveDuration, SplashRadius, ShakeCameraSettings)
MAKES(VaruFatalitySkillModel, VaruFatalitySkill)

void VaruFatalityImprovedSkillModel::Check() const { Combo.CheckHasAttacks(1); }
void VaruFatalitySkillModel::Check() const { Combo.CheckHasAttacks(1); }

// --- On the spot

Flow<> VaruFatalityImprovedSkill::SkillSequence()
{
	co_await Play<TurnToTarget>(Target());
	co_await StartTrigger(_model.Combo.Attacks[0].AttackTrigger);
}

void VaruFatalityImprovedSkill::StrikeAround()
{
	SendDamage(GetTargetsInRadius(Unit().Body().Position(), _model.SplashRadius), _model.Combo.Attacks[0]);
}

// --- Onto somebody

Flow<> VaruFatalitySkill::SkillSequence()
{
	co_await Play<TurnToTarget>(Target());
	const float duration = Unit().Animator().GetDuration(_model.Combo.Attacks[0].AttackTrigger);
	_changes.UseLayer(Unit(), LayerName::Skill);
	if (IUnit* target = Target())
	{
		_changes.SetIsTrigger(*target);
		_changes.UseLayer(*target, LayerName::Skill);
		co_await Strike(*target, _model.StunDamage);
	}
	co_await StartTrigger(_model.PrepareAnimation);
	co_await Seconds(_model.PrepareDuration);
	Unit().Animator().SetTrigger(_model.MoveAnimation);
	// The target is asked for again, since he may have gone during the waits above.
	if (const IUnit* target = Target())
		co_await Play<JumpToTargetState>(TargetPositionProvider(target->Body().Transform()), _model.MoveDuration);
	else // he strikes where he stands
		co_await Seconds(_model.MoveDuration);
	// What is left of the attack's clip: 2 s less 0.6 s of leap and 0.5 s of preparation gives 0.9
	// s. If those two outlast the clip, the wait is 0, not negative.
	co_await Seconds(std::max(duration - _model.MoveDuration - _model.PrepareDuration, 0.0f));
}

void VaruFatalitySkill::StrikeAround()
{
	StrikeOneAndOthers(Unit(), Target(), *ConstructDamage(_model.Combo.Attacks[0]),
		GetTargetsInRadius(Unit().Body().Position(), _model.SplashRadius, Target()), *ConstructDamage(_model.SplashDamage));
}

} // namespace rooftop
