/*
 * A weapon that fires nothing: `Shoot` ignores its arguments and returns null, so callers have to
 * be ready for no projectile.
 */
#include "game/combat/weapons/MeleeWeapon.h"

#include "base/ids/PoolableElementId.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Rigidbody.h"
#include "engine/scene/SceneObject.h"
#include "game/combat/weapons/WeaponLaser.h"

namespace rooftop {

DESCRIBE_DERIVED(MeleeWeapon, WeaponController)

Projectile* MeleeWeapon::Shoot(
	PoolableElementId, const DamageObject&, std::shared_ptr<IProjectileMovement>, float, float)
{
	return nullptr;
}

} // namespace rooftop
