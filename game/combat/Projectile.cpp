/*
 * Takes a pooled shot from its spawning to its return. SpawnProjectile restores the template's
 * values and stores a copy of the damage; the caller then adds a movement and starts it. Update
 * lets the movement carry the shot, while contacts, arrivals and explosions pass through shared
 * filters and end in a hit on a unit, a car or a wall. The damage pointer also identifies the
 * flight: code that has called others compares it afterwards, since a listener may have ended the
 * flight or even begun the next one.
 */
#include "game/combat/Projectile.h"

#include "base/container/Container.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "engine/physics/Rigidbody.h"
#include "engine/scene/Layers.h"
#include "engine/scene/SceneObject.h"
#include "game/city/ICar.h"
#include "game/combat/DamageObject.h"
#include "game/combat/ExplodeNearTargetComponent.h"
#include "game/combat/ICombatManager.h"
#include "game/combat/Targets.h"
#include "game/combat/WeaponController.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitLayers.h"
#include "studio/effects/EffectsPoolsManger.h"
#include "studio/pools/PoolsManager.h"

#include <algorithm>

namespace rooftop {

DESCRIBE_DERIVED(Projectile, ProgressivePoolObject, Rigidbody, Collider)

static const PoolableElementId PlainHitEffect("hitEffect");

static const IUnit* FindShooter(const DamageObject* damage) { return damage ? damage->Inflictor.Get() : nullptr; }

static bool IsPlayers(const DamageObject* damage)
{
	const IUnit* shooter = FindShooter(damage);
	return shooter && shooter->Team() == UnitType::Player;
}

Projectile* SpawnProjectile(
	const PoolableElementId& id, const DamageObject& damage, const std::function<void(Projectile& shot)>& prepare)
{
	PoolsManager* pools = PoolsManager::Instance().Get();
	// The caller's preparation follows BecomeNew, which would otherwise undo it. SetDamage comes
	// later still and resets the hit effect and the hit conditions, so those belong on the
	// returned projectile.
	const auto prepareAnew = [&](Projectile& shot) {
		shot.BecomeNew();
		if (prepare)
			prepare(shot);
	};
	Projectile* projectile = pools ? pools->RetrieveElement<Projectile>(id, prepareAnew) : nullptr;
	return projectile ? &projectile->SetDamage(damage) : nullptr;
}

// --- Before the flight

void Projectile::BecomeNew()
{
	// Only the first call reads the template's values, so it must come before anybody changes
	// them. If a user then scales a shot from 1 to 3, the next one gets 1 again.
	if (!_authored)
		_authored = {HideTime, Object().LocalScale()};
	HideTime = _authored->HideTime;
	Object().SetLocalScale(_authored->Scale);
}

Projectile& Projectile::SetDamage(const DamageObject& damage)
{
	// The old damage must still be there for this, as it names the shooter whose collider is to be
	// met again. After the copy, the same call makes the new shooter passable.
	PassThroughShooter(false);
	_damage = damage.Copy();
	PassThroughShooter(true);
	const PoolableElementId effect = _damage->GetHitEffect();
	_hitEffect = effect.IsMissingOrEmpty() ? PlainHitEffect : effect;
	_struck.clear();
	return SetHitConditions(true, true);
}

void Projectile::PassThroughShooter(bool isIgnored)
{
	if (!_damage || !_damage->Inflictor || !Collider)
		return;
	if (rooftop::Collider* shooter = _damage->Inflictor->Body().BodyCollider())
		Collider->Ignore(*shooter, isIgnored);
}

Projectile& Projectile::SetSplash(std::shared_ptr<const DamageObject> splash, float radius)
{
	_splash = std::move(splash);
	_splashRadius = radius;
	return *this;
}

Projectile& Projectile::SetHitConditions(bool mustHit, bool mustHitEnemy)
{
	_mustHit = mustHit;
	_mustHitEnemy = mustHitEnemy;
	return *this;
}

Projectile& Projectile::SetExcludeAttributes(std::span<const UnitAttribute> attributes)
{
	_excludeAttributes.assign(attributes.begin(), attributes.end());
	return *this;
}

Projectile& Projectile::SetExplosionEffect(const PoolableElementId& effect)
{
	// An empty id keeps the effect that SetDamage has chosen.
	if (!effect.IsMissingOrEmpty())
		_hitEffect = effect;
	return *this;
}

Projectile& Projectile::SetMovement(std::shared_ptr<IProjectileMovement> movement)
{
	// The movement names its own target in SetProjectile, so a target set by hand must come after
	// this call.
	_unitTarget = nullptr;
	_movement = std::move(movement);
	if (_movement)
		_movement->SetProjectile(*this);
	return *this;
}

void Projectile::SetUnitTarget(IUnit* target) { _unitTarget = target; }

void Projectile::StartMovement(const Vector3& position, const Quaternion& rotation, bool stopOnHit)
{
	_stopOnHit = stopOnHit;
	Object().Place(position, rotation);
	// The collider goes on only once the projectile stands at its start, or it could touch things
	// at its old place.
	if (Collider)
	{
		Collider->IsTrigger = true;
		Collider->SetEnabled(true);
	}
	// Comes last because a movement may read the position now, as the curve does for its first
	// point.
	if (_movement)
		_movement->OnMoveStart();
}

void Projectile::StartMovement(const Vector3& position, const Vector3& direction, bool stopOnHit)
{
	StartMovement(position, Quaternion::Look(direction), stopOnHit);
}

// --- What it meets

bool Projectile::BlockedReceiveDamage(const rooftop::Collider& collider) const
{
	// True means that the collider is passed by. Without damage there is no flight, so that holds
	// for everything.
	return !_damage || collider.Object().Find<WeaponController>();
}

ICar* Projectile::GetCar(const rooftop::Collider& collider) { return collider.Object().Find<ICar>(); }


// Whether the projectile flies through this unit.
bool Projectile::IsSpared(const IUnit& unit) const
{
	// Enemy is a fixed team here, not the shooter's opponent. Neutral units are spared by the
	// player's shots only.
	return unit.State().Attributes().HasAny(_excludeAttributes) || (unit.Team() == UnitType::Enemy && !_mustHitEnemy)
		|| (unit.Team() == UnitType::Neutral && IsPlayers(_damage.get()));
}

bool Projectile::IsHittableUnit(const IUnit* unit) const
{
	if (!unit || IsSpared(*unit))
		return false;
	// Here only the target counts, and neither _mustHit nor the list of struck units is asked. A
	// shot that doesn't stop on a hit may also strike others on the way to its target.
	if (_unitTarget && _stopOnHit && !Object().Find<ExplodeNearTargetComponent>())
		return unit == _unitTarget.Get();
	return _mustHit && unit != FindShooter(_damage.get())
		&& std::ranges::none_of(_struck, [&](const Ref<IUnit>& struck) { return struck.Get() == unit; });
}

bool Projectile::EndsAtWalls() const
{
	return _stopOnHit && !_unitTarget && !Object().Find<ExplodeNearTargetComponent>();
}

bool Projectile::TrySendDamage(rooftop::Collider& other)
{
	if (Object().Find<ExplodeNearTargetComponent>() || BlockedReceiveDamage(other))
		return false;
	// Must come before the wall check, or a spared unit would stop the shot like a wall. A unit
	// that isn't spared but can't be hit, for instance because _mustHit is false, does stop it
	// that way.
	if (const IUnit* unit = other.Object().Find<IUnit>(); unit && IsSpared(*unit))
		return false;
	if (TryHitUnit(other) || TryHitCar(other))
		return true;
	if (!EndsAtWalls())
		return false;
	EndAt(other.ClosestPoint(Object().Position()));
	return true;
}

bool Projectile::TryHitUnit(rooftop::Collider& other)
{
	IUnit* unit = other.Object().Find<IUnit>();
	if (!IsHittableUnit(unit))
		return false;
	// Point and target are read before the hit, which may move the unit or change the projectile.
	const Vector3 point = other.ClosestPoint(Object().Position());
	const bool isMeantForHim = unit == _unitTarget.Get();
	// Holding the pointer keeps the old damage alive, so that a new flight's damage can't get the
	// same address and pass for it.
	const std::shared_ptr<DamageObject> thisFlight = _damage;
	SendDamage(*unit);
	if (isMeantForHim && _damage == thisFlight)
		SendSplash(*unit);
	if (_damage != thisFlight) // a listener has ended the flight
		return true;
	// The unit that it was meant for ends the flight even if _stopOnHit is false. Anybody else
	// then only gets the effect, and the shot flies on.
	if (isMeantForHim || _stopOnHit)
		EndAt(point);
	else
		ShowHitEffect(point);
	return true;
}

void Projectile::SendDamage(IUnit& target)
{
	// Noted before the damage is sent, so a contact during the hit can't strike the unit again. It
	// counts as struck even if the shooter is gone and no damage is sent.
	_struck.emplace_back(target);
	const std::shared_ptr<DamageObject> damage = _damage; // the hit may end the flight
	if (IUnit* shooter = damage->Inflictor.Get(); shooter && shooter != &target)
	{
		const Ref<IUnit> struck = target;
		shooter->CombatManager().SendDamage(*damage, {&struck, 1});
	}
}

void Projectile::SendSplash(IUnit& target) const
{
	// A copy, since a hit below may end the flight and drop _splash.
	const std::shared_ptr<const DamageObject> splash = _splash;
	if (!splash || !_mustHit)
		return;
	// The target has just had the direct hit, and the inflictor is not to hurt himself.
	const std::array<Ref<IUnit>, 2> spared{Ref<IUnit>(target), splash->Inflictor};
	const UnitType ownSide = IsPlayers(splash.get()) ? UnitType::Player : UnitType::Enemy;
	// Each hit may remove units or the inflictor, so both are looked at again every time.
	for (const Ref<IUnit>& unit : GetTargetsInSphere(Object().Position(), _splashRadius, spared, ownSide))
		if (unit && splash->Inflictor && (unit->Team() != UnitType::Enemy || _mustHitEnemy))
			splash->Inflictor->CombatManager().SendDamage(*splash, {&unit, 1});
}

bool Projectile::TryHitCar(rooftop::Collider& other)
{
	ICar* car = GetCar(other);
	if (!car)
		return false;
	const Vector3 point = other.ClosestPoint(Object().Position());
	HitCar(*car);
	EndAt(point);
	return true;
}

void Projectile::Explode(float splashRadius)
{
	const Vector3 center = Object().Position();
	const std::shared_ptr<DamageObject> thisFlight = _damage;
	std::array<rooftop::Collider*, 256> buffer;
	std::vector<Ref<IUnit>> units;
	std::vector<Ref<ICar>> cars;
	// Collects first and hits afterwards, because a hit may destroy colliders that are still in
	// the buffer. The references turn empty for whoever is gone by then.
	for (rooftop::Collider* collider : Physics::Current().FindIn(buffer, Volume::Sphere(center, splashRadius)))
		if (IUnit* unit = collider->Object().Find<IUnit>())
			units.emplace_back(unit);
		else if (ICar* car = GetCar(*collider))
			cars.emplace_back(car);
	// Any hit may end this flight, and the remaining units must not be struck with the damage of
	// the next one.
	for (const Ref<IUnit>& unit : units)
		if (_damage && _damage == thisFlight && IsHittableUnit(unit.Get()))
			SendDamage(*unit);
	for (const Ref<ICar>& car : cars)
		if (car)
			HitCar(*car);
	if (_damage == thisFlight)
		EndAt(center);
}

void Projectile::TrySendTargetDamage()
{
	const Vector3 position = Object().Position();
	// The player's shots look for enemies, all others for the player.
	const LayerMask layers = Layers::Current().Mask({IsPlayers(_damage.get()) ? LayerName::Enemy : LayerName::Player,
		LayerName::TransparentUnit, LayerName::Car, LayerName::Skill});
	// A world scale of 0.5 gives a box size of 1.
	const Vector3 size = (Collider ? Collider->Object() : Object()).WorldScale() * 2;
	std::array<rooftop::Collider*, 64> buffer;
	for (rooftop::Collider* collider :
		Physics::Current().FindIn(buffer, Volume::Box(position, size, Quaternion::Identity), layers))
		if (TrySendDamage(*collider))
			return;
	EndAt(position);
}

// --- Its end

void Projectile::ShowHitEffect(const Vector3& point) const
{
	if (_effects)
		_effects->RetrieveElement<EffectPoolableElement>(
			_hitEffect, [&](EffectPoolableElement& effect) { effect.Object().SetPosition(point); });
}

void Projectile::EndAt(const Vector3& point)
{
	ShowHitEffect(point);
	ForceStopMovement();
}

void Projectile::ForceStopMovement()
{
	_excludeAttributes.clear();
	if (_movement)
		_movement->OnMoveStop();
	ReturnElement();
}

void Projectile::Update()
{
	const std::shared_ptr<IProjectileMovement> movement = _movement; // a copy, since the projectile lets go of it on arrival
	if (movement)
		movement->Update();
}

void Projectile::Reset()
{
	// Needs the damage that is dropped below, or the shooter's collider would stay ignored for the
	// next user.
	PassThroughShooter(false);
	if (Rigidbody && !Rigidbody->IsKinematic)
		Rigidbody->SetVelocity(Vector3::Zero);
	if (Collider)
	{
		Collider->IsTrigger = false;
		Collider->SetEnabled(false);
	}
	// ForceStopMovement may have stopped it already, so a movement must bear being stopped twice.
	if (_movement)
		_movement->OnMoveStop();
	_excludeAttributes.clear();
	// Marks the flight as over for everyone who compares the pointer. The unit target and the
	// struck units stay until SetMovement and SetDamage clear them.
	_damage = nullptr;
	_splash = nullptr;
	_movement = nullptr;
}

} // namespace rooftop
