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

// Where units are born. They are whole when a call returns, and have been told to all who listen.
class IUnitFactory
{
public:
	virtual ~IUnitFactory() = default;

	virtual const Event<IUnit&>& OnSpawnUnit() const = 0;   // every one
	virtual const Event<IUnit&>& OnSpawnPlayer() const = 0; // after that
	virtual IUnit* Player() const = 0; // the last one; null if he is gone

	virtual IUnit& SpawnPlayer(std::shared_ptr<const UnitPreset> preset, const Vector3& position,
		const Quaternion& rotation, float healthNormalized, int skillEnergy) = 0;
	virtual IUnit& SpawnPlayerCompanion(
		std::shared_ptr<const UnitPreset> preset, const Vector3& position, const Quaternion& rotation) = 0;
	virtual IUnit& SpawnNeutral(
		std::shared_ptr<const UnitPreset> preset, const Vector3& position, const Quaternion& rotation) = 0;

	// One who isn't activated waits for somebody to activate his object.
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
