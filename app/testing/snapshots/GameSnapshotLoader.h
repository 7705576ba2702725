#pragma once

#include "app/testing/snapshots/GameSnapshot.h"
#include "base/container/Container.h"
#include "metagame/rules/game/IKeepRecords.h"

namespace rooftop {

class GameRefresh;
class GameStateStorage;
class ICharacterService;
class ICharacterSkillService;
class IDataSerializer;
class IDeviceSettingsProvider;
class IGameMigrateService;

// Takes the player's game into a snapshot, and puts that of a snapshot in its place.
class GameSnapshotLoader
{
public:
	GameSnapshotLoader(GameStateStorage& storage, IDataSerializer& serializer, const IDeviceSettingsProvider& device,
		IGameMigrateService& migration, GameRefresh& refresh, ICharacterService& heroes, ICharacterSkillService& skills,
		All<IKeepRecords> keepers)
		: _storage(storage), _serializer(serializer), _device(device), _migration(migration), _refresh(refresh),
		  _heroes(heroes), _skills(skills), _keepers(std::move(keepers)) {}

	// As the game is now, also what isn't saved yet.
	GameSnapshot Download();
	GameSnapshot DownloadWithNewSeed(); // chance follows the new seed from now on

	// What can't be loaded is a FormatException.
	void Check(const GameSnapshot& snapshot) const;

	// From now on the snapshot's game is played, on the phone that it came from as far as the game knows. This phone's own one
	// stays under its old name. If anything fails, all is as before. Call it between two missions.
	void Upload(const GameSnapshot& snapshot);

private:
	void Play(const GameSnapshot& snapshot);

	GameStateStorage& _storage;
	IDataSerializer& _serializer;
	const IDeviceSettingsProvider& _device;
	IGameMigrateService& _migration;
	GameRefresh& _refresh;
	ICharacterService& _heroes;
	ICharacterSkillService& _skills;
	All<IKeepRecords> _keepers;
};

} // namespace rooftop
