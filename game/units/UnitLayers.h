#pragma once

#include <string_view>

namespace rooftop {

class IUnit;

// The layers of the world that the game asks for by name; content/Engine.json lists all.
struct LayerName
{
	static constexpr const char* Default = "Default";
	static constexpr const char* Weapon = "WeaponBody";              // weapons in somebody's hands
	static constexpr const char* Skill = "SkillUsing";               // units that a skill or a hit moves
	static constexpr const char* Player = "Player";                  // also neutral units
	static constexpr const char* Enemy = "Enemy";
	static constexpr const char* Stage = "stage";
	static constexpr const char* Environment = "Environment";
	static constexpr const char* EnvironmentDecor = "EnvironmentDecor"; // airborne heroes pass through it
	static constexpr const char* Area = "AreaCollider";
	static constexpr const char* Projectile = "Projectile";
	static constexpr const char* IgnoreRaycast = "Ignore Raycast";
	static constexpr const char* OutOfStage = "OutOfStage";          // heroes who fly by a web
	static constexpr const char* TransparentUnit = "TransparentUnit"; // units that others walk through
	static constexpr const char* Passerby = "Passerby";              // units for whom cars stop
	static constexpr const char* Car = "Car";
	static constexpr const char* CarStopSignal = "CarStopSignal";
	static constexpr const char* EnemyDetectableObject = "EnemyDetectableObject";
	static constexpr const char* WebInteraction = "WebInteraction";
	static constexpr const char* DistrictLockerDamageSurface = "DistrictLockerDamageSurface";
	static constexpr const char* LootBox = "LootBox";
	static constexpr const char* DestroyableObject = "DestroyableObject";
};

struct TagName
{
	// Objects with such a tag are no ground and no wall for anybody.
	static constexpr const char* UnWalkable = "Unwalkable";
	static constexpr const char* InvisibleBarrier = "InvisibleBarrier";

	static constexpr const char* Water = "Water"; // marks areas of water
};

// Puts the unit's body on a layer for good. For a while, take `UnitChanges`.
void SetLayer(const IUnit& unit, std::string_view layer);

// Puts the unit's body back on the layer of its team.
void RestoreLayer(const IUnit& unit);

} // namespace rooftop
