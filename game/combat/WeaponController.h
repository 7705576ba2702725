#pragma once

#include "engine/scene/Component.h"

#include <functional>
#include <memory>

namespace rooftop {

class Camera;
class Collider;
class IProjectileMovement;
class Projectile;
class Rigidbody;
class UnitSkin;
class WeaponLaser;
struct DamageObject;
struct PoolableElementId;
struct Quaternion;
struct Vector3;
struct WeaponPreset;

// A weapon in somebody's hand, or one that lies where it was dropped.
class WeaponController : public Component
{
public:
	// By default the parts of the weapon's own object: a box to bump into, and a sphere by which units find it.
	Ref<rooftop::Rigidbody> Rigidbody;
	Ref<Collider> BodyCollider;
	Ref<Collider> DetectTrigger;
	Ref<WeaponLaser> Laser;       // if it has one
	Ref<SceneObject> MuzzleFlash; // where shots flash and bang

	const std::shared_ptr<const WeaponPreset>& Preset() const { return _preset; }
	void SetPreset(std::shared_ptr<const WeaponPreset> preset);
	void SetCamera(const Camera* camera);

	// A weapon that nobody holds leaves its parent, falls, and can be found.
	bool IsEquipped() const { return _isEquipped; }
	void SetIsEquipped(bool isEquipped);

	virtual void Aim(std::function<Vector3()> target) = 0;
	virtual void StopAim() = 0;

	// Null where it can't shoot or the pool has no such projectile. The shot strays by up to the radius at that distance.
	virtual Projectile* Shoot(PoolableElementId projectile, const DamageObject& damage,
		std::shared_ptr<IProjectileMovement> movement, float spreadRadius, float distance) = 0;

	// From wherever the caller says.
	Projectile* Shoot(PoolableElementId projectile, const DamageObject& damage,
		std::shared_ptr<IProjectileMovement> movement, const Vector3& from, const Quaternion& rotation);
	void ShootEffects() const;

	void WhenCreated() override { FindParts(); }

	DESCRIBED(WeaponController)

private:
	void FindParts();

	std::shared_ptr<const WeaponPreset> _preset;
	Ref<const Camera> _camera;
	bool _isEquipped = false;
};

// A new weapon, in the hand that holds its kind; null where there is no such weapon or no hand.
WeaponController* PutInHand(const WeaponPreset& kind, const UnitSkin& skin, float scale);

} // namespace rooftop
