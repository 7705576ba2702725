#pragma once

#include "studio/pools/ProgressivePoolObject.h"

#include <memory>

namespace rooftop {

class Collider;
class Projectile;
class Rigidbody;
struct DamageObject;
struct Quaternion;
struct Vector3;

// How a projectile flies. Each shot has a new one.
class IProjectileMovement
{
public:
	virtual ~IProjectileMovement() = default;

	virtual void SetProjectile(Projectile& projectile) = 0;
	virtual void OnMoveStart() = 0;
	virtual void OnMoveStop() = 0;
	virtual void Update() = 0;
};

// A bullet, a rocket, a thrown stone, out of a pool. Whoever fires it says what it does to whom it meets, how it flies and
// from where, and then leaves it alone:
//
//     bullet->SetDamage(hit).SetMovement(forward).StartMovement(muzzle, direction, true);
class Projectile : public ProgressivePoolObject
{
public:
	Ref<rooftop::Rigidbody> Rigidbody;
	Ref<rooftop::Collider> Collider; // while it flies, a trigger

	// It keeps a copy, which must say who fires, and passes through him.
	Projectile& SetDamage(const DamageObject& damage);
	Projectile& SetMovement(std::shared_ptr<IProjectileMovement> movement);

	void StartMovement(const Vector3& position, const Quaternion& rotation, bool stopOnHit);

	// Ends its flight and returns it to its pool.
	void ForceStopMovement();

	const DamageObject* Damage() const { return _damage.get(); } // null while it waits in its pool
	bool StopsOnHit() const { return _stopOnHit; }

	void Update() override;
	void Reset() override;

	DESCRIBED(Projectile)

private:
	void PassThroughShooter(bool isIgnored);

	std::shared_ptr<DamageObject> _damage;
	std::shared_ptr<IProjectileMovement> _movement;
	bool _stopOnHit = false;
};

} // namespace rooftop
