/*
 * Throws a target up with the first attack of a combo. If he is far, a dash state takes over and
 * the sequence ends with it; if he is near, the launch animation plays, and its hit event sends
 * the damage. That event can also strike enemies around the unit, and it stops the unit's
 * movement.
 */
#include "game/skills/air/AirLauncherSkill.h"

#include "game/combat/ICombatManager.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/skills/Makes.h"
#include "game/skills/steps/DashStates.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/IUnitStats.h"
#include "game/units/IsDead.h"
#include "game/units/StatsUtility.h"
#include "game/units/UnitAnimatorUtility.h"
#include "game/units/UnitGeometry.h"
#include "game/units/UnitSkin.h"

namespace rooftop {

DESCRIBE_DERIVED(AirLauncherSkillModel, ActiveSkillModel, DashConfig, MinDashDistance, AirLaunchCombo, IsRootMotionEnabled,
	BonusAttackRadius, BonusAttack, BonusEffectUnderFeetId)
MAKES(AirLauncherSkillModel, AirLauncherSkill)

static const std::array<UnitAttribute, 4> DeadOrAirAttributes{
	UnitAttribute::Dead, UnitAttribute::Laying, UnitAttribute::InAir, UnitAttribute::LaunchingUp};

// Whether animations move the skin.
struct SkinRootMotion
{
	bool Get(const IUnit& unit) const { return unit.Animator().ApplyRootMotion(); }
	void Set(IUnit& unit, bool isApplied) const { unit.Animator().SetApplyRootMotion(isApplied); }
};

void AirLauncherSkill::InitializeParameters(const SkillParameters& parameters)
{
	// Parameters without a target leave the one named earlier in place.
	if (parameters.Target)
		_selectedTarget = parameters.Target;
}

bool AirLauncherSkill::IsAvailable(std::string_view family, ButtonState button)
{
	// A living target who was named is checked himself. Without one the base class decides.
	if (!_selectedTarget || IsDead(*_selectedTarget))
		return AbstractActiveSkill::IsAvailable(family, button);
	return CanBegin(family, button) && IsTargetCorrect(*_selectedTarget);
}

void AirLauncherSkill::OnUse(ButtonState)
{
	_selectedTarget = FoundTarget();
	TryInitTarget(_selectedTarget.Get());
	StartSkillSequence();
}

Flow<> AirLauncherSkill::SkillSequence()
{
	if (_selectedTarget)
	{
		Unit().Movement().LookAtTarget(_selectedTarget->Body().Position());
		// The limit itself counts as far: with a minimum of 3 metres, a distance of 3 leads to a
		// dash and 2.9 to a blow on the spot.
		if (DistanceBetweenCenters(Unit(), *_selectedTarget) >= _model.MinDashDistance)
		{
			co_await Play<DashToUnitWithDamageState>(_model.DashConfig, nullptr, *_selectedTarget);
			co_return;
		}
		if (!_model.IsRootMotionEnabled)
		{
			_changes.DisableRootMotion(Unit());
			_changes.Set(SkinRootMotion(), Unit(), false);
		}
	}
	// Reached without a target as well, and then the hit event can still strike others.
	co_await StartTrigger(_model.AirLaunchCombo.Attacks[0].AttackTrigger);
}

void AirLauncherSkill::AnimatorEventsListener(std::string_view event)
{
	if (event != AnimatorEventsConfig::CheckForHit)
		return;
	const Ref<IUnit> target = _selectedTarget; // the blow may end the skill
	if (target)
		Launch();
	if (HasBonusAttack())
		StrikeOthers(target.Get());
	Unit().Movement().StopMove();
}

void AirLauncherSkill::Launch()
{
	// The damage call gets a pointer to this copy, which stays set even if the blow ends the skill
	// and clears the member.
	const Ref<IUnit> target = _selectedTarget;
	target->Movement().StopMove();
	Unit().CombatManager().SendDamage(*ConstructFinalDamage(_model.AirLaunchCombo.Attacks[0]), {&target, 1});
}

bool AirLauncherSkill::HasBonusAttack() const
{
	return Unit().Stats().GetStat(StatsUtility::AirLaunchBonusAttack) >= 100;
}

void AirLauncherSkill::StrikeOthers(const IUnit* launched)
{
	// The launched unit is left out, as he has had his blow; with no launched unit nobody is
	// excluded. The effect is shown even if the list stays empty.
	std::vector<Ref<IUnit>> others;
	for (const Ref<IUnit>& enemy : Unit().CombatManager().EnemyAround())
		if (enemy && enemy.Get() != launched && DistanceBetweenColliders(Unit(), *enemy) <= _model.BonusAttackRadius
			&& !enemy->State().Attributes().HasAny(DeadOrAirAttributes))
			others.push_back(enemy);
	Unit().CombatManager().SendDamage(*ConstructFinalDamage(_model.BonusAttack), others);
	Unit().Skin().ShowEffect(_model.BonusEffectUnderFeetId, Unit().Skin().FootPosition());
}

} // namespace rooftop
