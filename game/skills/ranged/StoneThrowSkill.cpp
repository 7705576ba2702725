/*
 * Lets two animation clips drive a throw. After the turn to the target, the sequence only starts
 * the clips and waits, while the events that they send do the work: one puts a stone in the hand,
 * the other fires a projectile and hides the held stone. The borrowed weapon is given back when
 * the skill is finalized, not at the throw.
 */
#include "game/skills/ranged/StoneThrowSkill.h"

#include "engine/scene/SceneObject.h"
#include "game/combat/IWeaponsManager.h"
#include "game/combat/WeaponController.h"
#include "game/combat/WeaponPreset.h"
#include "game/skills/Makes.h"
#include "game/skills/ranged/FireShot.h"
#include "game/skills/steps/TurnStates.h"
#include "game/units/IUnit.h"
#include "game/units/UnitSkin.h"

namespace rooftop {

DESCRIBE(WeaponPresetBySkin, CharacterSkinId, Preset)
DESCRIBE(SkinnedWeaponPreset, DefaultPreset, PresetsBySkin)
DESCRIBE_DERIVED(StoneThrowSkillModel, ActiveSkillModel, EquipAnimation, EquipEventName, SkinnedWeaponPreset,
	ThrowStoneAnimation, ThrowStoneEventName, TargetBone, SentDamage, SplashDamage, SplashRadius, PoolableElementPreset,
	Lifetime, ProjectileSpeed, ProjectileRotationSpeed, DestroyOnHit)
MAKES(StoneThrowSkillModel, StoneThrowSkill)

Flow<> StoneThrowSkill::SkillSequence()
{
	if (Target())
		co_await Play<TurnToTarget>(Target());
	co_await StartTrigger(_model.EquipAnimation);
	co_await StartTrigger(_model.ThrowStoneAnimation);
}

void StoneThrowSkill::AnimatorEventsListener(std::string_view event)
{
	// If a clip never sends its event, that step doesn't happen, as the sequence doesn't make up
	// for it.
	if (event == _model.EquipEventName)
		_stone.Equip(Unit(), _model.SkinnedWeaponPreset.GetPreset(Unit().Skin().CharacterSkinId()));
	else if (event == _model.ThrowStoneEventName)
		Throw();
}

void StoneThrowSkill::Throw()
{
	WeaponController* stone = Unit().Weapons().CurrentWeapon();
	Shot shot{.Projectile = _model.PoolableElementPreset.GetPreset(Unit().Skin().CharacterSkinId()),
		.From = {.UseWeapon = true},
		.Speed = _model.ProjectileSpeed,
		.RotationSpeed = _model.ProjectileRotationSpeed,
		.Lifetime = _model.Lifetime,
		.StopsOnHit = _model.DestroyOnHit};
	// Read before the scale becomes zero below, or the projectile would take on that zero.
	if (stone)
		shot.Scale = stone->Object().WorldScale();
	Projectile* thrown = FireShot(Unit(), shot, *ConstructDamage(_model.SentDamage), MeantFor(Target(), _model.TargetBone));
	if (thrown)
		thrown->SetSplash(ConstructDamage(_model.SplashDamage), _model.SplashRadius);
	// The stone stays equipped until `FinalizeSkill`, so only its size makes it vanish from the
	// hand.
	if (stone)
		stone->Object().SetLocalScale(Vector3::Zero);
}

void StoneThrowSkill::FinalizeSkill() { _stone.Remove(Unit(), true); }

} // namespace rooftop
