/*
 * Plays a combo against one target, after a dash if he is far off. The sequence moves the unit and
 * starts the clips, while the damage comes from their events. _currentAttackIndex decides whether
 * an event strikes the target alone or whoever stands ahead, and a special event strikes all
 * around.
 */
#include "game/skills/melee/PowerStrikeSkill.h"

#include "base/Log.h"
#include "base/text/Format.h"
#include "game/combat/ICombatManager.h"
#include "game/combat/IUnitReactionManager.h"
#include "game/combat/LongAttacks.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/skills/Makes.h"
#include "game/skills/steps/DashStates.h"
#include "game/skills/steps/TurnStates.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitStats.h"
#include "game/units/StatsUtility.h"
#include "game/units/UnitAnimatorUtility.h"
#include "game/units/UnitGeometry.h"
#include "game/units/UnitSkin.h"

#include <algorithm>

namespace rooftop {

DESCRIBE_DERIVED(PowerStrikeSkillModel, AttackSkillModel, BonusAttackRadius, DashConfig, MinDashDistance, BonusAttack,
	BonusEffectUnderFeetId)
MAKES(PowerStrikeSkillModel, PowerStrikeSkill)

void PowerStrikeSkill::OnUse(ButtonState button)
{
	// The index outlives a use, so without this the next use would skip the blow at the target.
	_currentAttackIndex = 0;
	if (!_model.Combo.Attacks.IsEmpty())
		return AbstractActiveSkill::OnUse(button);
	Log::Current().Write(LogType::Log, Format("error while use attack index:{0} attacks count:{1}", _currentAttackIndex, 0));
	Interrupt();
}

Flow<> PowerStrikeSkill::SkillSequence()
{
	if (IUnit* target = Target())
	{
		Unit().Movement().LookAtTarget(target->Body().Position(), true);
		// With a minimum of 5, a target at 5 metres is dashed to and one at 4.9 is not.
		if (DistanceBetweenCenters(Unit(), *target) >= _model.MinDashDistance)
			co_await Play<DashToUnitWithDamageState>(_model.DashConfig, ConstructDamage(_model.DashConfig.Damage), *target);
		// The target is asked for again, since time may have passed in the dash.
		co_await Play<TurnToTarget>(Target());
	}
	Unit().Animator().SetApplyRootMotion(true);
	for (const DamageObject& attack : _model.Combo.Attacks)
		co_await StartTrigger(attack.AttackTrigger);
}

void PowerStrikeSkill::AnimatorEventsListener(std::string_view event)
{
	// With one attack, the index is 1 after the first hit and later hit events do nothing. With
	// more, each later event uses Attacks[1].
	if (event == AnimatorEventsConfig::CheckForSpecialHit)
		StrikeAround();
	else if (event == AnimatorEventsConfig::CheckForHit && _currentAttackIndex < _model.Combo.Attacks.Count())
		_currentAttackIndex == 0 ? StrikeTarget() : StrikeAhead();
}

void PowerStrikeSkill::StrikeTarget()
{
	// Moves on even if there is no target, so a missed first blow is still used up.
	_currentAttackIndex = 1;
	if (IUnit* target = Target())
		SendDamage(*target, _model.Combo.Attacks[0]);
}

// Hits whoever stands ahead, and the target wherever he is.
void PowerStrikeSkill::StrikeAhead()
{
	const Ref<IUnit> target = Target() ? Ref<IUnit>(*Target()) : Ref<IUnit>();
	ICombatManager& fight = Unit().CombatManager();
	const auto hit = ConstructDamage(_model.Combo.Attacks[_currentAttackIndex]);
	// Copied before the first hit is sent, so the second starts from the same values.
	const auto again = hit->Copy();
	const std::vector<Ref<IUnit>> struck = fight.TrySendDamage(hit);
	// Only a target whom the blow ahead has missed gets the copy, so one event never sends him
	// both.
	if (target && std::ranges::find(struck, target) == struck.end())
		fight.SendDamage(*again, {&target, 1});
}

void PowerStrikeSkill::StrikeAround()
{
	constexpr float Learned = 100;
	if (Unit().Stats().GetStat(StatsUtility::AirLaunchBonusAttack) < Learned)
		return;
	const auto hit = ConstructFinalDamage(_model.BonusAttack);
	hit->Add(DamageAttribute::DisableFacing);
	std::vector<Ref<IUnit>> targets;
	// Enemies with an active reaction are left out. The effect below is shown even if nobody
	// remains.
	for (const Ref<IUnit>& enemy : Unit().CombatManager().EnemyAround())
		if (enemy && DistanceBetweenColliders(Unit(), *enemy) <= _model.BonusAttackRadius
			&& !enemy->CombatManager().ReactionManager().HasActive())
			targets.push_back(enemy);
	Unit().Skin().ShowEffect(_model.BonusEffectUnderFeetId, Unit().Skin().FootPosition());
	Unit().CombatManager().SendDamage(*hit, targets);
}

void PowerStrikeSkill::FinalizeSkill() { StopLongAttack(Unit()); }

} // namespace rooftop
