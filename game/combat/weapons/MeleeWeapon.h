#pragma once

#include "game/combat/WeaponController.h"

namespace rooftop {

// A bat, a pipe: it only makes blows harder.
class MeleeWeapon : public WeaponController
{
public:
	void Aim(std::function<Vector3()>) override {}
	void StopAim() override {}
	using WeaponController::Shoot;
	Projectile* Shoot(PoolableElementId, const DamageObject&, std::shared_ptr<IProjectileMovement>, float, float) override;

	DESCRIBED(MeleeWeapon)
};

} // namespace rooftop
