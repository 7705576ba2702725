/*
 * Aims a gun, along with its laser if it has one, and shoots in a direction that strays at random.
 * `Aim` gives the laser a function to ask for the target, while the gun itself turns once per
 * call.
 */
#include "game/combat/weapons/GunWeapon.h"

#include "base/ids/PoolableElementId.h"
#include "base/maths/Quaternion.h"
#include "base/random/Random.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Rigidbody.h"
#include "engine/scene/SceneObject.h"
#include "game/combat/weapons/WeaponLaser.h"

namespace rooftop {

DESCRIBE_DERIVED(GunWeapon, WeaponController, ProjectilePosition, EnableLookAt)

void GunWeapon::Aim(std::function<Vector3()> target)
{
	// Asked first, as the function is moved into the laser below.
	const Vector3 aim = target();
	if (Laser)
	{
		Laser->SetLaserEnabled(true);
		Laser->SetTarget(std::move(target));
	}
	// A target right at the gun's position gives no direction to look in.
	if (EnableLookAt && aim != Object().Position())
		Object().SetRotation(Quaternion::Look(aim - Object().Position()));
}

void GunWeapon::StopAim()
{
	if (!Laser)
		return;
	Laser->SetLaserEnabled(false);
	Laser->SetTarget({}); // whoever tells it may be gone before the next shot
}

Projectile* GunWeapon::Shoot(PoolableElementId projectile, const DamageObject& damage,
	std::shared_ptr<IProjectileMovement> movement, float spreadRadius, float distance)
{
	const Vector3 direction = GetSpread(ProjectilePosition->Forward(), spreadRadius, distance);
	return Shoot(projectile, damage, std::move(movement), ProjectilePosition->Position(), Quaternion::Look(direction));
}

// The two offsets are drawn separately, so the spread is a square and not a circle. A radius of 1
// at distance 10 strays by up to about 5.7 degrees along one axis.
Vector3 GetSpread(const Vector3& direction, float spreadRadius, float distance)
{
	const Vector3 aim = direction * (distance > 0 ? distance : 1);
	Random& random = Random::OfEngine();
	const float aside = random.NextFloat(-spreadRadius, spreadRadius);
	const float up = random.NextFloat(-spreadRadius, spreadRadius);
	return (aim + Quaternion::Look(aim) * Vector3(aside, up, 0)).Normalized();
}

} // namespace rooftop
