/*
 * Runs an attack in which a coroutine moves the unit and animator events do the rest.
 * SkillSequence turns the unit, slides it closer if needed and then plays the combo's single
 * animation. Events of the animation equip the weapon, fire, strike and remove the weapon again.
 * Shots and blows draw from the same list of attacks through one shared index, so their order in
 * the model must match the order of the events.
 */
#include "game/skills/weapons/EquipAndShootSkill.h"

#include "engine/scene/SceneObject.h"
#include "game/combat/ICombatManager.h"
#include "game/combat/IWeaponsManager.h"
#include "game/combat/WeaponController.h"
#include "game/combat/WeaponPreset.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/Makes.h"
#include "game/skills/TargetPositionProvider.h"
#include "game/skills/ranged/FireShot.h"
#include "game/skills/steps/MotionStates.h"
#include "game/skills/steps/TurnStates.h"
#include "game/units/IUnit.h"
#include "game/units/UnitAnimatorUtility.h"
#include "game/units/UnitGeometry.h"

namespace rooftop {

DESCRIBE_DERIVED(EquipAndShootSkillModel, ActiveSkillModel, WeaponForEquip, ShootCombo, EquipEvent, UnequipEvent,
	ShouldSlideToTarget, SlideTriggerInfo, DistanceToSlide, SlideDuration, AddEvasion, SpreadRadius, SpreadDistance,
	ProjectileKeyId, ProjectileSpeed, ProjectileRotateSpeed)
MAKES(EquipAndShootSkillModel, EquipAndShootSkill)

void EquipAndShootSkill::OnUse(ButtonState)
{
	_attackIndex = 0;
	TryInitTarget(FoundTarget());
	if (_model.AddEvasion)
		_changes.Apply(Unit(), UnitAttribute::Evading);
	StartSkillSequence();
}

Flow<> EquipAndShootSkill::SkillSequence()
{
	co_await Play<TurnToTarget>(Target());
	if (_model.ShouldSlideToTarget && Target() && DistanceBetweenColliders(Unit(), *Target()) > _model.DistanceToSlide)
		co_await SlideToTarget();
	co_await StartTrigger(_model.ShootCombo.SingleAnimation);
}

Flow<> EquipAndShootSkill::SlideToTarget()
{
	co_await StartTrigger(_model.SlideTriggerInfo);
	// The target can vanish while the slide's trigger plays, and the position before it is
	// computed from the target itself.
	if (!Target())
		co_return;
	co_await Play<SlideToPositionState>(RightBefore(Unit(), *Target()), _model.SlideDuration);
}

void EquipAndShootSkill::AnimatorEventsListener(std::string_view event)
{
	if (event == _model.EquipEvent)
		_weapon.Equip(Unit(), _model.WeaponForEquip);
	else if (event == _model.UnequipEvent)
		_weapon.Remove(Unit(), true);
	else if (event == AnimatorEventsConfig::Shoot)
		Shoot();
	else if (event == AnimatorEventsConfig::CheckForHit)
		StrikeTarget();
}

void EquipAndShootSkill::Shoot()
{
	// The attack is taken before the weapon is checked, so a shot event without a weapon still
	// uses up its attack, and later events keep their own.
	const DamageObject* attack = TakeNextAttack();
	WeaponController* weapon = Unit().Weapons().CurrentWeapon();
	if (!attack || !weapon)
		return;
	const ShotAim aim = MeantFor(Target(), attack->Effects.TargetBone);
	// With nothing to aim at, the weapon points just ahead of the unit's collider.
	const Vector3 point = aim.Thing ? aim.Thing->Position() : Unit().Body().ColliderCenter() + Unit().Body().Forward();
	const Shot shot{.Projectile = _model.ProjectileKeyId, .From = {.UseWeapon = true}, .Speed = _model.ProjectileSpeed,
		.RotationSpeed = _model.ProjectileRotateSpeed, .SpreadRadius = _model.SpreadRadius,
		.SpreadDistance = _model.SpreadDistance};
	// The weapon is aimed only around the call that fires. The function keeps its own copy of the
	// point.
	weapon->Aim([point] { return point; });
	FireShot(Unit(), shot, *DamageOf(*attack), aim);
	weapon->StopAim();
}

void EquipAndShootSkill::StrikeTarget()
{
	const DamageObject* attack = TakeNextAttack();
	const Ref<IUnit> target = Target();
	if (attack && target)
		Unit().CombatManager().SendDamage(*DamageOf(*attack), {&target, 1});
}

const DamageObject* EquipAndShootSkill::TakeNextAttack()
{
	const List<DamageObject>& attacks = _model.ShootCombo.Attacks;
	return _attackIndex < attacks.Count() ? &attacks[_attackIndex++] : nullptr;
}

std::shared_ptr<DamageObject> EquipAndShootSkill::DamageOf(const DamageObject& attack)
{
	// The comparison is by address, so the attack must be the element of the model's list and not
	// a copy. With three attacks, the one at index 2 gets the final damage.
	const bool isLast = &attack == _model.ShootCombo.Attacks.end() - 1;
	return isLast ? ConstructFinalDamage(attack) : ConstructDamage(attack);
}

} // namespace rooftop
