#pragma once

#include "game/combat/DamageObject.h"

#include <string_view>

namespace rooftop {

class EffectsPoolsManger;
class Projectile;
class SceneObject;

// What a summon shoots.
struct StunTurretShotData
{
	SoundKey SpawnSound;
	PoolableElementId ProjectileKeyId;
	float ProjectileSpeed = 0;
	float ProjectileRotationSpeed = 0; // how quickly it turns after its target
	DamageObject Damage;

	DESCRIBED(StunTurretShotData)
};

// Its hits are those of the hero.
std::shared_ptr<DamageObject> ConstructDamage(const DamageObject& baseDamage, IUnit& hero, int priority);

// To the middle of somebody's body, wherever he goes.
Projectile& Fire(const StunTurretShotData& shot, const DamageObject& damage, const SceneObject& muzzle, const IUnit& target);

// Nothing where the pool has no such effect.
void PlayEffect(EffectsPoolsManger& effects, std::string_view effect, const Vector3& position);

} // namespace rooftop
