/*
 * Turns a trigger box into a blow that lasts. Start sizes and places the box from the damage's
 * collider and switches it on. Whoever then enters it is filtered by team and by Spares, and
 * Attack passes the damage to the attacker's combat manager and then tells the listeners. The
 * derived attacks differ in where their box lies and in whom they spare. WhenCreated must have run
 * first, since Start does nothing without a box.
 */
#include "game/combat/LongAttacks.h"

#include "engine/physics/BoxCollider.h"
#include "engine/scene/SceneObject.h"
#include "game/city/ICar.h"
#include "game/combat/DamageObject.h"
#include "game/combat/ICombatManager.h"
#include "game/core/GameTime.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitStats.h"
#include "game/units/UnitComponent.h"

#include <algorithm>

namespace rooftop {

DESCRIBE_DERIVED(AbstractLongAttack, Component)
DESCRIBE_DERIVED(LongAttackController, AbstractLongAttack)
DESCRIBE_DERIVED(ObjectLongAttack, AbstractLongAttack, MaxTimeSinceLastHit)
DESCRIBE_DERIVED(BikeCollider, AbstractLongAttack)


void AbstractLongAttack::WhenCreated()
{
	_box = &Object().FindOrAdd<BoxCollider>();
	_box->IsTrigger = true;
	_box->SetEnabled(false);
}

void AbstractLongAttack::Start(IUnit& attacker, std::shared_ptr<const DamageObject> damage, std::vector<UnitType> teams,
	float window, const Vector3& forward, float scale)
{
	// Without damage a blow that is already running goes on with its old values.
	if (!damage || !_box)
		return;
	_attacker = attacker;
	_damage = std::move(damage);
	_teams = std::move(teams);
	_window = window;
	_struck.clear();
	// The object's own scale enlarges the box again, so it is divided out here: at scale 2 a size
	// of 3 is stored as 1.5.
	_box->Size = _damage->Collider.GetSize(1) / scale;
	_box->Center = _damage->Collider.GetPosition(Vector3::Zero, 1, forward) / scale;
	_box->SetEnabled(true);
}

void AbstractLongAttack::StopCheckHit()
{
	if (_box)
		_box->SetEnabled(false);
	// The box alone isn't the switch: an entry that still arrives after this finds no damage and
	// is dropped.
	_damage = nullptr;
}

void AbstractLongAttack::WhenTriggerEntered(Collider& other)
{
	auto* unit = other.Object().Find<IUnit>();
	if (!_damage || !_attacker || !unit || unit == _attacker.Get())
		return;
	if ((_teams.empty() || std::ranges::find(_teams, unit->Team()) != _teams.end()) && !Spares(*unit))
		Attack(*unit);
}

bool AbstractLongAttack::Spares(const IUnit& unit) const
{
	// The limit is inclusive. With a window of 0.3, a unit hit at 10.0 is spared until 10.3.
	return std::ranges::any_of(_struck,
		[&](const Struck& struck) { return struck.Who.Get() == &unit && GameTime() - struck.Time <= _window; });
}

void AbstractLongAttack::Attack(IUnit& unit)
{
	// Drops the unit's older entry and those of units that are gone, so the list holds one entry a
	// unit at most. The new entry is made before the damage is sent, so a contact that the hit
	// itself causes finds the unit spared.
	std::erase_if(_struck, [&](const Struck& struck) { return !struck.Who || struck.Who.Get() == &unit; });
	_struck.push_back({unit, static_cast<float>(GameTime())});
	const Ref<IUnit> target = unit;
	_attacker->CombatManager().SendDamage(*_damage, {&target, 1});
	DamageSending.Tell({&target, 1});
}

// --- Charges. Their boxes are authored with the right as forward, and so are those of thrown things.

void LongAttackController::StartCheckHit(
	std::shared_ptr<const DamageObject> damage, std::vector<UnitType> teams, float maxTimeSinceLastHit)
{
	Start(UnitOf(*this), std::move(damage), std::move(teams), maxTimeSinceLastHit, Vector3::Right);
}

bool LongAttackController::Spares(const IUnit& unit) const
{
	// Holds even if the teams name neutral units.
	return unit.Team() == UnitType::Neutral || AbstractLongAttack::Spares(unit);
}

static LongAttackController* FindLongAttack(const IUnit& unit)
{
	return unit.Body().Transform().FindInChildren<LongAttackController>();
}

void StartLongAttack(
	const IUnit& unit, std::shared_ptr<const DamageObject> hit, InteractionMode whom, float maxTimeSinceLastHit)
{
	if (LongAttackController* box = FindLongAttack(unit))
		box->StartCheckHit(std::move(hit), GetTargetTeams(unit.Team(), whom), maxTimeSinceLastHit);
}

void StopLongAttack(const IUnit& unit)
{
	if (LongAttackController* box = FindLongAttack(unit))
		box->StopCheckHit();
}

// --- Thrown things

void ObjectLongAttack::StartCheckHit(
	IUnit& attacker, std::shared_ptr<const DamageObject> damage, std::vector<UnitType> teams)
{
	Start(attacker, std::move(damage), std::move(teams), MaxTimeSinceLastHit, Vector3::Right);
}

void ObjectLongAttack::WhenTriggerEntered(Collider& other)
{
	auto* car = other.Object().Find<ICar>();
	// Such a car takes the usual way, with teams and window. Other cars skip both.
	if (!car || car->Status().PursuedCar)
		return AbstractLongAttack::WhenTriggerEntered(other);
	HitCar(*car);
}

// Asks the unit's own record, not the list of this attack. The window is the value that
// MaxTimeSinceLastHit had at the start, so changing it meanwhile has no effect.
bool ObjectLongAttack::Spares(const IUnit& unit) const { return WasJustHit(unit, Window()); }

bool WasJustHit(const IUnit& unit, float seconds)
{
	const LastHitData& last = unit.Stats().LastHit();
	return last.Damage && GameTime() - last.Time <= seconds;
}

// --- Bikes

void BikeCollider::StartCheckHit(IUnit& attacker, std::shared_ptr<const DamageObject> damage)
{
	constexpr float window = 0.3f;
	// Empty teams let everybody through. Only x of the scale counts, so the bike must be scaled
	// evenly.
	Start(attacker, std::move(damage), {}, window, Vector3::Forward, Object().LocalScale().x);
}

} // namespace rooftop
