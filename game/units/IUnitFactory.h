#pragma once

#include "base/events/Event.h"

#include <memory>

namespace rooftop {

class IUnit;
class IUnitAnimator;
class SceneObject;
struct BotsBrainId;
struct CharacterSkinId;
struct EnemyGroupId;
struct Quaternion;
struct Skin;
struct UnitPreset;
struct Vector3;

// Makes units. When a call returns, the unit is complete, and all listeners have heard of it.
class IUnitFactory
{
public:
	virtual ~IUnitFactory() = default;

	virtual const Event<IUnit&>& OnSpawnUnit() const = 0;   // for every unit
	virtual const Event<IUnit&>& OnSpawnPlayer() const = 0; // for the player's unit, after `OnSpawnUnit`
	virtual IUnit* Player() const = 0; // the last one; null if he is gone

	virtual IUnit& SpawnPlayer(std::shared_ptr<const UnitPreset> preset, const Vector3& position,
		const Quaternion& rotation, float healthNormalized, int skillEnergy) = 0;
	virtual IUnit& SpawnPlayerCompanion(
		std::shared_ptr<const UnitPreset> preset, const Vector3& position, const Quaternion& rotation) = 0;
	virtual IUnit& SpawnNeutral(
		std::shared_ptr<const UnitPreset> preset, const Vector3& position, const Quaternion& rotation) = 0;

	// An enemy that isn't activated waits until somebody activates its object.
	virtual IUnit& SpawnEnemy(std::shared_ptr<const UnitPreset> preset, const Vector3& position,
		const Quaternion& rotation, BotsBrainId brain, EnemyGroupId group, bool isActivated) = 0;
};

// Puts a skin on a body, or on a stand.
class IUnitAnimatorFactory
{
public:
	virtual ~IUnitAnimatorFactory() = default;

	virtual IUnitAnimator& CreateUnitAnimator(const Skin& skin, SceneObject& root, CharacterSkinId characterSkinId) = 0;
};

} // namespace rooftop
