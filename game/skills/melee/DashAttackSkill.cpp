/*
 * Dashes to a target that is far enough away and in sight, then plays each attack of a combo. The
 * sequence plays the clips, while the hit events deal the damage through an index of their own.
 * _hasDashed keeps these events shut until the approach is over.
 */
#include "game/skills/melee/DashAttackSkill.h"

#include "game/combat/ICombatManager.h"
#include "game/movement/IUnitMovement.h"
#include "game/movement/MovementStats.h"
#include "game/skills/Makes.h"
#include "game/skills/steps/DashStates.h"
#include "game/skills/steps/TurnStates.h"
#include "game/units/AttackThreat.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAnimatorUtility.h"
#include "game/units/UnitGeometry.h"

namespace rooftop {

DESCRIBE_DERIVED(DashAttackSkillModel, ActiveSkillModel, DashConfig, MinimalDashDistance, AttackCombo)
MAKES(DashAttackSkillModel, DashAttackFromTokenSkill)

void DashAttackFromTokenSkill::OnUse(ButtonState button)
{
	_currentAttackIndex = 0;
	_hasDashed = false;
	Unit().Movement().SetDisableRootMotion(false);
	Unit().Animator().SetApplyRootMotion(true);
	TargetFromTokenSkill::OnUse(button);
}

Flow<> DashAttackFromTokenSkill::SkillSequence()
{
	// A target that is near or hidden gets no dash; the combo then starts on the spot.
	const bool dashes = Target() && DistanceBetweenCenters(Unit(), *Target()) >= _model.MinimalDashDistance
		&& !IsHidden(Unit(), *Target(), Unit().Movement().Settings().WalkableLayer);
	if (dashes)
		co_await DashToTarget();
	// Set even when there was no dash, because the listener ignores hit events until then and the
	// combo would deal nothing.
	_hasDashed = true;
	co_await PlayAttacks(dashes);
}

Flow<> DashAttackFromTokenSkill::DashToTarget()
{
	co_await Play<DashToUnitWithDamageState>(_model.DashConfig, ConstructDamage(_model.DashConfig.Damage), *Target());
	Unit().State().ResetThreat();
}

// The target may change from blow to blow. If no dash has warned him, the first blow does.
Flow<> DashAttackFromTokenSkill::PlayAttacks(bool isWarned)
{
	for (const DamageObject& attack : _model.AttackCombo.Attacks)
	{
		co_await Play<TurnToTarget>(Target());
		// True from the second attack on, whatever came in, so at most the first blow is played as
		// a threat.
		if (std::exchange(isWarned, true))
			co_await StartTrigger(attack.AttackTrigger);
		else
		{
			const ThreatAnimation blow{attack.AttackTrigger};
			// The threat is over once the first hit event has raised the index.
			co_await StartThreatAnimation(Unit(), blow, [this] { return _currentAttackIndex > 0; });
		}
	}
}

void DashAttackFromTokenSkill::AnimatorEventsListener(std::string_view event)
{
	// Hit events beyond the number of attacks are ignored, which keeps the index within the list.
	if (event != AnimatorEventsConfig::CheckForHit || !_hasDashed || _currentAttackIndex >= _model.AttackCombo.Attacks.Count())
		return;
	const DamageObject& attack = _model.AttackCombo.Attacks[_currentAttackIndex++];
	Unit().CombatManager().TrySendDamage(ConstructDamage(attack));
}

} // namespace rooftop
