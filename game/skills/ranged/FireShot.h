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
	std::optional<Vector3> Scale;  // the same
	bool StopsOnHit = true;
	float SpreadRadius = 0;        // how far a gun's shots stray
	float SpreadDistance = 10;     // at this distance
};

// Where it flies.
struct ShotAim
{
	IUnit* Unit = nullptr;         // for whom alone it is meant, if for anybody
	Ref<SceneObject> Thing;        // to which it flies, such as a chest or a car; without one it flies ahead
	Vector3 Offset;                // from there
	std::optional<Vector3> Place;  // that doesn't move, instead of a thing
	std::optional<Vector3> Ahead;  // how it sets off; by default to its target, or where the unit looks
};

// To somebody, or ahead if he is gone. The one hits whoever is in its way, the other passes by everybody else.
ShotAim AimAt(const IUnit* target, HumanBone bone = HumanBone::Chest);
ShotAim MeantFor(IUnit* target, HumanBone bone = HumanBone::Chest);

// It follows its target, also if the skill has ended. Null where no pool has such a projectile.
Projectile* FireShot(const IUnit& unit, const Shot& shot, const DamageObject& damage, const ShotAim& aim);

} // namespace rooftop
