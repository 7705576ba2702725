#pragma once

#include "game/combat/WeaponController.h"

namespace rooftop {

class GunWeapon : public WeaponController
{
public:
	Ref<SceneObject> ProjectilePosition; // where shots begin, and which way they go
	bool EnableLookAt = true;            // it turns to what it aims at

	void Aim(std::function<Vector3()> target) override;
	void StopAim() override;
	using WeaponController::Shoot;
	Projectile* Shoot(PoolableElementId projectile, const DamageObject& damage,
		std::shared_ptr<IProjectileMovement> movement, float spreadRadius, float distance) override;

	DESCRIBED(GunWeapon)
};

// A direction that strays to both sides and up and down, by up to the radius at that distance. At none it is 1.
Vector3 GetSpread(const Vector3& direction, float spreadRadius, float distance);

} // namespace rooftop
