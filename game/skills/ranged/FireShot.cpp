/*
 * Turns a skill's figures and aim into one flying projectile. AimAt and MeantFor fill in the aim,
 * and FireShot builds a target and a movement from it. The weapon gets the first try if the shot
 * allows it; failing that, a projectile is spawned, set up and started here along a first
 * direction.
 */
#include "game/skills/ranged/FireShot.h"

#include "engine/scene/SceneObject.h"
#include "game/combat/IWeaponsManager.h"
#include "game/combat/ProjectileMovements.h"
#include "game/combat/WeaponController.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IUnit.h"
#include "game/units/UnitSkin.h"

namespace rooftop {

ShotAim AimAt(const IUnit* target, HumanBone bone)
{
	return target ? ShotAim{.Thing = target->Skin().GetBone(bone)} : ShotAim();
}

ShotAim MeantFor(IUnit* target, HumanBone bone)
{
	ShotAim aim = AimAt(target, bone);
	aim.Unit = target;
	return aim;
}

Projectile* FireShot(const IUnit& unit, const Shot& shot, const DamageObject& damage, const ShotAim& aim)
{
	const ProjectileMovementConfig flight{
		.Speed = shot.Speed, .TurnToTargetSpeed = shot.RotationSpeed, .Target = Ref<IUnit>(aim.Unit)};
	std::shared_ptr<const IProjectileTarget> target = std::make_shared<TransformProjectileTarget>(aim.Thing, aim.Offset);
	// A fixed place wins over a thing if both are given.
	if (aim.Place)
		target = std::make_shared<PositionProjectileTarget>(*aim.Place, true);
	const std::shared_ptr<IProjectileMovement> movement = MakeFlight(flight, target);
	WeaponController* weapon = shot.From.UseWeapon ? unit.Weapons().CurrentWeapon() : nullptr;
	if (weapon)
		if (Projectile* fired = weapon->Shoot(shot.Projectile, damage, movement, shot.SpreadRadius, shot.SpreadDistance))
			return fired;

	// A unit without that bone shoots from the centre of its collider.
	const SceneObject* from = weapon ? &weapon->Object() : unit.Skin().GetBone(shot.From.Bone);
	const Vector3 origin = from ? from->Position() : unit.Body().ColliderCenter();
	Projectile* projectile = SpawnProjectile(shot.Projectile, damage, [&](Projectile& prepared) {
		prepared.Object().SetPosition(origin);
		if (shot.Lifetime)
			prepared.HideTime = *shot.Lifetime;
		if (shot.Scale)
			prepared.Object().SetLocalScale(*shot.Scale);
	});
	if (!projectile)
		return nullptr;
	Vector3 way;
	if (aim.Ahead)
		way = *aim.Ahead;
	else if (target->HasTarget())
		way = target->Position() - origin;
	// A target right at the origin, no target or a zero Ahead leaves no direction, and then the
	// unit's forward is taken.
	if (way == Vector3::Zero)
		way = unit.Body().Forward();
	projectile->SetMovement(movement).StartMovement(origin, way, shot.StopsOnHit);
	return projectile;
}

} // namespace rooftop
