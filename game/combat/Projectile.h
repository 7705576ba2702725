#pragma once

#include "base/ids/PoolableElementId.h"
#include "base/maths/Vector3.h"
#include "studio/pools/ProgressivePoolObject.h"

#include <functional>
#include <memory>
#include <optional>
#include <span>
#include <vector>

namespace rooftop {

class Collider;
class EffectsPoolsManger;
class ICar;
class IUnit;
class Projectile;
class Rigidbody;
struct DamageObject;
struct Quaternion;
struct UnitAttribute;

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
//     if (Projectile* stone = SpawnProjectile(_model.Stone, *ConstructDamage(_model.Hit)))
//         stone->SetMovement(flight).StartMovement(hand, direction, true);
//
// A projectile that is meant for somebody passes by everybody else. It hurts nobody twice.
class Projectile : public ProgressivePoolObject
{
public:
	Ref<rooftop::Rigidbody> Rigidbody;
	Ref<rooftop::Collider> Collider; // while it flies, a trigger

	void Construct(EffectsPoolsManger& effects) { _effects = &effects; }

	// Makes the projectile as its template is, whatever its last user has changed. To be called before it becomes active.
	void BecomeNew();

	// Keeps a copy of the hit, whose `Inflictor` the projectile passes through. Resets all settings below, so call it first.
	Projectile& SetDamage(const DamageObject& damage);

	// The hit for everybody around, dealt when the projectile meets the unit that it was meant for.
	Projectile& SetSplash(std::shared_ptr<const DamageObject> splash, float radius);

	// Whether it may hit units at all, and enemies among them.
	Projectile& SetHitConditions(bool mustHit, bool mustHitEnemy);

	// The projectile passes by whoever has any of these attributes.
	Projectile& SetExcludeAttributes(std::span<const UnitAttribute> attributes);

	// Replaces the effect of the hit.
	Projectile& SetExplosionEffect(const PoolableElementId& effect);

	Projectile& SetMovement(std::shared_ptr<IProjectileMovement> movement);

	// Starts the flight, which ends at the first thing that is hit if `stopOnHit` is true.
	void StartMovement(const Vector3& position, const Quaternion& rotation, bool stopOnHit);
	void StartMovement(const Vector3& position, const Vector3& direction, bool stopOnHit);

	// Ends its flight and returns it to its pool.
	void ForceStopMovement();

	// Hits everybody within the radius, and ends the flight.
	void Explode(float splashRadius);

	// To be called on arrival: hits the first unit at that place, and ends the flight in any case.
	void TrySendTargetDamage();

	const DamageObject* Damage() const { return _damage.get(); } // null while it waits in its pool
	bool StopsOnHit() const { return _stopOnHit; }

	IUnit* UnitTarget() const { return _unitTarget.Get(); } // the unit that it is meant for, if any
	void SetUnitTarget(IUnit* target);

	// For movements that look ahead: whether the collider stops the projectile. A weapon that lies about stops nothing.
	bool BlockedReceiveDamage(const rooftop::Collider& collider) const;
	bool IsHittableUnit(const IUnit* unit) const; // the unit may be null
	bool EndsAtWalls() const;
	static ICar* GetCar(const rooftop::Collider& collider);

	void Update() override;
	void Reset() override;
	void WhenTriggerEntered(rooftop::Collider& other) override { TrySendDamage(other); }

	DESCRIBED(Projectile)

private:
	void PassThroughShooter(bool isIgnored);
	bool IsSpared(const IUnit& unit) const;
	bool TrySendDamage(rooftop::Collider& other);
	bool TryHitUnit(rooftop::Collider& other);
	bool TryHitCar(rooftop::Collider& other);
	void SendDamage(IUnit& target);
	void SendSplash(IUnit& target) const;
	void ShowHitEffect(const Vector3& point) const;
	void EndAt(const Vector3& point);

	struct Authored
	{
		float HideTime;
		Vector3 Scale;
	};

	EffectsPoolsManger* _effects = nullptr;
	std::optional<Authored> _authored;
	std::shared_ptr<DamageObject> _damage; // each flight has its own
	std::shared_ptr<const DamageObject> _splash;
	float _splashRadius = 0;
	PoolableElementId _hitEffect;
	std::shared_ptr<IProjectileMovement> _movement;
	Ref<IUnit> _unitTarget;
	std::vector<UnitAttribute> _excludeAttributes;
	std::vector<Ref<IUnit>> _struck; // the units that this flight has hit
	bool _stopOnHit = false;
	bool _mustHit = true;
	bool _mustHitEnemy = true;
};

// A new one with this damage. Whatever counts from its first moment, such as its `HideTime`, is prepared before that. Null where
// no pool has such a projectile.
Projectile* SpawnProjectile(
	const PoolableElementId& id, const DamageObject& damage, const std::function<void(Projectile& shot)>& prepare = {});

} // namespace rooftop
