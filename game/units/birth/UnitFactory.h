/*
 * Spawns the player, a companion of the player, neutrals and enemies behind one interface. Each
 * Spawn method takes a shared, constant preset with a place and a rotation, and returns the unit
 * by reference. Listeners learn of new units through two events, one of them kept apart for the
 * player, and the current player can also be asked for directly. The factory holds its services by
 * reference and owns none of them.
 */
#pragma once

#include "base/Ref.h"
#include "base/ids/CharacterSkinId.h"
#include "game/units/IUnitFactory.h"

namespace rooftop {

class Container;
class IAssetDatabase;
class ICampaignLevelProvider;
class ICharacterProvider;
class ICharacterSkinSetProvider;
class IEnemyConfiguration;
class ISceneService;
class Unit;
enum class UnitType;
struct SceneAttributeConfigs;
struct Stat;
struct UnitTemplatesSettings;

class UnitFactory final : public IUnitFactory
{
public:
	// The reference members below are bound to these arguments for good, so what is passed must
	// outlive the factory.
	UnitFactory(Container& services, const UnitTemplatesSettings& templates, const SceneAttributeConfigs& sceneAttributes,
		const ISceneService& scenes, const IAssetDatabase& assets, const ICharacterProvider& heroes,
		const ICharacterSkinSetProvider& heroSkins, const IEnemyConfiguration& enemies,
		const ICampaignLevelProvider& campaign);

	const Event<IUnit&>& OnSpawnUnit() const override { return _unitSpawned; }
	const Event<IUnit&>& OnSpawnPlayer() const override { return _playerSpawned; }
	// Null while `_player` refers to nothing, as it does before the first player is spawned.
	IUnit* Player() const override { return _player.Get(); }

	using Preset = std::shared_ptr<const UnitPreset>;
	IUnit& SpawnPlayer(Preset preset, const Vector3& position, const Quaternion& rotation, float healthNormalized,
		int skillEnergy) override;
	IUnit& SpawnPlayerCompanion(Preset preset, const Vector3& position, const Quaternion& rotation) override;
	IUnit& SpawnNeutral(Preset preset, const Vector3& position, const Quaternion& rotation) override;
	IUnit& SpawnEnemy(Preset preset, const Vector3& position, const Quaternion& rotation, BotsBrainId brain,
		EnemyGroupId group, bool isActivated) override;

private:
	Unit& Create(UnitType team, const Preset& preset, const Vector3& position, const Quaternion& rotation, int skillEnergy);
	// The container is an argument although the factory keeps `_services`, so a unit can be built
	// from another one than the game's.
	void Build(Unit& unit, const Preset& preset, Container& services, int skillEnergy);
	const SceneObject& TemplateOf(UnitType team) const;
	void GiveName(Unit& unit, const UnitPreset& preset);
	// This helper and the two after it are const: they may change the unit they are given, but not
	// the counters below.
	void Dress(Unit& unit, const UnitPreset& preset) const;
	void GiveStats(Unit& unit, const Preset& preset, int skillEnergy) const;
	void GiveSceneAttributes(Unit& unit) const;

	Container& _services; // of the game
	const UnitTemplatesSettings& _templates;
	const SceneAttributeConfigs& _sceneAttributes;
	const ISceneService& _scenes;
	const IAssetDatabase& _assets;
	const ICharacterProvider& _heroes;
	const ICharacterSkinSetProvider& _heroSkins;
	const IEnemyConfiguration& _enemies;
	const ICampaignLevelProvider& _campaign;

	int _unitIndex = 1;      // the number of the next unit that isn't the player's
	int _firstOfMission = 1; // enemies take turns in thinking by their place in the mission, so that it can be played again
	Subscription _nextMission;
	Ref<IUnit> _player;
	Event<IUnit&> _unitSpawned;
	Event<IUnit&> _playerSpawned;
};

} // namespace rooftop
