#include "game/skills/ranged/FireShot.h"

#include "engine/scene/SceneObject.h"
#include "game/combat/IWeaponsManager.h"
#include "game/combat/ProjectileMovements.h"
#include "game/combat/WeaponController.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"

namespace rooftop {

ShotAim AimAt(IUnit* target, HumanBone bone)
{
	return target ? ShotAim{.Unit = target, .Thing = target->Animator().GetBone(bone)} : ShotAim();
}

Vector3 GetShotOrigin(const IUnit& unit, const UnitEffectSpawnAnchor& from)
{
	if (const WeaponController* weapon = from.UseWeapon ? unit.Weapons().CurrentWeapon() : nullptr)
		return weapon->MuzzleFlash ? weapon->MuzzleFlash->Position() : weapon->Object().Position();
	const SceneObject* bone = unit.Animator().GetBone(from.Bone);
	return bone ? bone->Position() : unit.Body().ColliderCenter();
}

Projectile* FireShot(const IUnit& unit, const Shot& shot, const DamageObject& damage, const ShotAim& aim)
{
	const Vector3 origin = GetShotOrigin(unit, shot.From);
	Projectile* projectile = SpawnProjectile(shot.Projectile, damage, [&](Projectile& prepared) {
		prepared.Object().SetPosition(origin);
		if (shot.Lifetime)
			prepared.HideTime = *shot.Lifetime;
		if (shot.Scale)
			prepared.Object().SetLocalScale(*shot.Scale);
	});
	if (!projectile)
		return nullptr;
	const ProjectileMovementConfig flight{
		.Speed = shot.Speed, .TurnToTargetSpeed = shot.RotationSpeed, .Target = Ref<IUnit>(aim.Unit)};
	const auto target = std::make_shared<TransformProjectileTarget>(aim.Thing, aim.Offset);
	const Vector3 way = aim.Thing ? target->Position() - origin : aim.Ahead.value_or(unit.Body().Forward());
	projectile->SetMovement(MakeFlight(flight, target))
		.StartMovement(origin, way == Vector3::Zero ? unit.Body().Forward() : way, shot.StopsOnHit);
	return projectile;
}

} // namespace rooftop
