/*
 * Hits units that enter a trigger box on this unit, between StartCheckHit and StopCheckHit.
 * Entries are filtered by team and by recent hits, then sent as damage through the unit's combat
 * manager.
 */
#include "game/combat/LongAttackController.h"

#include "engine/frame/FrameLoop.h"
#include "engine/physics/BoxCollider.h"
#include "engine/scene/SceneObject.h"
#include "game/combat/DamageObject.h"
#include "game/combat/ICombatManager.h"
#include "game/units/IUnit.h"

#include <algorithm>

namespace rooftop {

DESCRIBE_DERIVED(LongAttackController, UnitComponent)

static float Now() { return static_cast<float>(FrameLoop::Current().Time().Time()); }

void LongAttackController::WhenCreated()
{
	_box = &Object().FindOrAdd<BoxCollider>();
	_box->IsTrigger = true;
	_box->SetEnabled(false);
}

void LongAttackController::StartCheckHit(std::shared_ptr<const DamageObject> damage, std::vector<UnitType> teams,
	float maxTimeSinceLastHit)
{
	if (!damage || !_box)
		return;
	_damage = std::move(damage);
	_teams = std::move(teams);
	_window = maxTimeSinceLastHit;
	_struck.clear();
	_box->Size = _damage->Collider.GetSize(1);
	// The anchor is zero because the center is relative to the object: a ForwardOffset of 2 shifts
	// it 2 along Right.
	_box->Center = _damage->Collider.GetPosition(Vector3::Zero, 1, Vector3::Right); // as hits of this kind are authored
	_box->SetEnabled(true);
}

void LongAttackController::StopCheckHit()
{
	if (_box)
		_box->SetEnabled(false);
	_damage = nullptr;
}

void LongAttackController::WhenTriggerEntered(Collider& other)
{
	auto* unit = other.Object().Find<IUnit>();
	// Neutral units are left out even if the teams name them.
	if (!_damage || !unit || unit == &Unit() || unit->Team() == UnitType::Neutral)
		return;
	if ((_teams.empty() || std::ranges::find(_teams, unit->Team()) != _teams.end()) && !WasJustHit(*unit))
		Attack(*unit);
}

bool LongAttackController::WasJustHit(const IUnit& unit) const
{
	// With a window of 0.5, somebody hit at 10 is spared at 10.5 and can be hit again at 10.6.
	return std::ranges::any_of(_struck,
		[&](const Struck& struck) { return struck.Who.Get() == &unit && Now() - struck.Time <= _window; });
}

void LongAttackController::Attack(IUnit& unit)
{
	// Keeps one entry for each unit, with its latest time, and drops units that are gone. The
	// entry is made before the damage is sent, so entering again meanwhile counts as just hit.
	std::erase_if(_struck, [&](const Struck& struck) { return !struck.Who || struck.Who.Get() == &unit; });
	_struck.push_back({unit, Now()});
	const Ref<IUnit> target = unit;
	Unit().CombatManager().SendDamage(*_damage, {&target, 1});
	DamageSending.Tell({&target, 1});
}

} // namespace rooftop
