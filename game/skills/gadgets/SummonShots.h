#pragma once

#include "game/combat/DamageObject.h"

#include <string_view>

namespace rooftop {

class EffectsPoolsManger;
class Projectile;
class SceneObject;

// What a turret or a drone shoots: a web, a bullet, a rocket.
struct StunTurretShotData
{
	SoundKey SpawnSound;
	PoolableElementId ProjectileKeyId;
	float ProjectileSpeed = 0;
	float ProjectileRotationSpeed = 0; // how quickly it turns after its target
	DamageObject Damage;

	DESCRIBED(StunTurretShotData)
};

// A hit that counts as the hero's own.
std::shared_ptr<DamageObject> ConstructDamage(const DamageObject& baseDamage, IUnit& hero, int priority);

// Shoots at the middle of somebody's body, and follows him.
Projectile& Fire(const StunTurretShotData& shot, const DamageObject& damage, const SceneObject& muzzle, const IUnit& target);

// Shows nothing if the pool has no such effect.
void PlayEffect(EffectsPoolsManger& effects, std::string_view effect, const Vector3& position);

} // namespace rooftop
