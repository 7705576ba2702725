#pragma once

#include "game/combat/WeaponController.h"

namespace rooftop {

class GunWeapon : public WeaponController
{
public:
	Ref<SceneObject> ProjectilePosition; // where shots begin; its forward is their direction
	bool EnableLookAt = true;            // the gun turns to what it aims at

	void Aim(std::function<Vector3()> target) override;
	void StopAim() override;
	using WeaponController::Shoot;
	Projectile* Shoot(PoolableElementId projectile, const DamageObject& damage,
		std::shared_ptr<IProjectileMovement> movement, float spreadRadius, float distance) override;

	DESCRIBED(GunWeapon)
};

// A direction that strays by up to the radius at that distance, to both sides and up and down. A distance of 0 counts as 1.
Vector3 GetSpread(const Vector3& direction, float spreadRadius, float distance);

} // namespace rooftop
