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
class IPlayerProvider;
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
// One that is meant for somebody passes by everybody else. It hurts nobody twice.
class Projectile : public ProgressivePoolObject
{
public:
	Ref<rooftop::Rigidbody> Rigidbody;
	Ref<rooftop::Collider> Collider; // while it flies, a trigger

	void Construct(EffectsPoolsManger& effects, const IPlayerProvider& players)
	{
		_effects = &effects;
		_players = &players;
	}

	// As its template has it, whatever its last user changed. Before it becomes active.
	void BecomeNew();

	// It keeps a copy, which must say who fires, and passes through him. What follows is forgotten by this.
	Projectile& SetDamage(const DamageObject& damage);

	// What all others around get when it meets whom it was meant for.
	Projectile& SetSplash(std::shared_ptr<const DamageObject> splash, float radius);

	// Whether it may hit units at all, and enemies among them.
	Projectile& SetHitConditions(bool mustHit, bool mustHitEnemy);

	// Who has any of them is passed by.
	Projectile& SetExcludeAttributes(std::span<const UnitAttribute> attributes);

	// Instead of the effect of its hit.
	Projectile& SetExplosionEffect(const PoolableElementId& effect);

	Projectile& SetMovement(std::shared_ptr<IProjectileMovement> movement);

	// It ends at what it meets, or flies on.
	void StartMovement(const Vector3& position, const Quaternion& rotation, bool stopOnHit);
	void StartMovement(const Vector3& position, const Vector3& direction, bool stopOnHit);

	// Ends its flight and returns it to its pool.
	void ForceStopMovement();

	// Hits all that is so near, and ends its flight.
	void Explode(float splashRadius);

	// It has arrived: hits the first whom it finds there, and ends its flight in any case.
	void TrySendTargetDamage();

	const DamageObject* Damage() const { return _damage.get(); } // null while it waits in its pool
	bool StopsOnHit() const { return _stopOnHit; }

	IUnit* UnitTarget() const { return _unitTarget.Get(); } // for whom it is meant, if for anybody
	void SetUnitTarget(IUnit* target);

	// For those who look ahead of it. A weapon that lies about stops nothing.
	bool BlockedReceiveDamage(const rooftop::Collider& collider) const;
	bool IsHittableUnit(const IUnit* unit) const; // also null
	static ICar* GetCar(const rooftop::Collider& collider);

	void Update() override;
	void Reset() override;
	void WhenTriggerEntered(rooftop::Collider& other) override { TrySendDamage(other); }

	DESCRIBED(Projectile)

private:
	void PassThroughShooter(bool isIgnored);
	void FindNewShooter();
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
	const IPlayerProvider* _players = nullptr;
	std::optional<Authored> _authored;
	std::shared_ptr<DamageObject> _damage; // each flight has its own
	std::shared_ptr<const DamageObject> _splash;
	float _splashRadius = 0;
	PoolableElementId _hitEffect;
	std::shared_ptr<IProjectileMovement> _movement;
	Ref<IUnit> _unitTarget;
	std::vector<UnitAttribute> _excludeAttributes;
	std::vector<Ref<IUnit>> _struck; // in this flight
	bool _isPlayers = false;
	bool _stopOnHit = false;
	bool _mustHit = true;
	bool _mustHitEnemy = true;
};

// A new one with this damage. Whatever counts from its first moment, such as its `HideTime`, is prepared before that. Null where
// no pool has such a projectile.
Projectile* SpawnProjectile(
	const PoolableElementId& id, const DamageObject& damage, const std::function<void(Projectile& shot)>& prepare = {});

} // namespace rooftop
