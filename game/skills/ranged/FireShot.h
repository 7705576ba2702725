#pragma once

#include "base/ids/PoolableElementId.h"
#include "base/maths/Vector3.h"
#include "engine/animation/HumanBone.h"
#include "game/combat/Projectile.h"
#include "game/skills/models/UnitEffectSpawnAnchor.h"

#include <optional>

namespace rooftop {

// What skills shoot or throw: a web, a rocket, a stone. A skill makes one of its model's figures:
//
//     const Shot web{.Projectile = _model.Web, .From = _model.SpawnAnchor, .Speed = _model.Speed};
//     if (Projectile* flying = FireShot(Unit(), web, *ConstructDamage(_model.Hit), AimAt(Target())))
//         flying->SetExcludeAttributes(_model.SparedAttributes);
//
// Where it may use a weapon and the unit holds a gun, that fires it, with its own flash, sound and spread. Another weapon is
// where it starts.
struct Shot
{
	PoolableElementId Projectile;
	UnitEffectSpawnAnchor From;
	float Speed = 0;               // metres a second
	float RotationSpeed = 0;       // how quickly it turns after its target
	std::optional<float> Lifetime; // seconds until it vanishes; by default its template's
	std::optional<Vector3> Scale;  // by default its template's
	bool StopsOnHit = true;
	float SpreadRadius = 0;        // how far a gun's shots stray
	float SpreadDistance = 10;     // at this distance
};

// Where a shot flies.
struct ShotAim
{
	IUnit* Unit = nullptr;         // the only unit that the shot may hit; null: anybody
	Ref<SceneObject> Thing;        // the thing to fly to, such as a chest or a car; without one the shot flies ahead
	Vector3 Offset;                // added to the thing's position
	std::optional<Vector3> Place;  // a fixed place, instead of a thing
	std::optional<Vector3> Ahead;  // the first direction; by default to the target, or to where the unit looks
};

// Both aim at a unit, or ahead if it is gone. `AimAt` hits whoever is in the way, `MeantFor` passes by everybody else.
ShotAim AimAt(const IUnit* target, HumanBone bone = HumanBone::Chest);
ShotAim MeantFor(IUnit* target, HumanBone bone = HumanBone::Chest);

// The shot follows its target, also if the skill has ended. Null if no pool has such a projectile.
Projectile* FireShot(const IUnit& unit, const Shot& shot, const DamageObject& damage, const ShotAim& aim);

} // namespace rooftop
