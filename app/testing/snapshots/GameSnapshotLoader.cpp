/*
 * Copies three preferences (researched units, device id, serialized game) and the random seed into
 * a snapshot, and writes such a set back to play it. Upload runs Check first, then keeps the own
 * game through Download, then lets Play write the snapshot and bring the running services in line
 * with it. The same Play serves as the way back when something fails.
 */
#include "app/testing/snapshots/GameSnapshotLoader.h"

#include "app/storage/GameStateStorage.h"
#include "app/storage/IDataSerializer.h"
#include "app/storage/IDeviceSettingsProvider.h"
#include "app/testing/snapshots/GameSnapshotIO.h"
#include "base/Errors.h"
#include "base/Guid.h"
#include "base/Version.h"
#include "base/random/RandomSeedProvider.h"
#include "engine/preferences/Preferences.h"
#include "metagame/rules/game/GameRefresh.h"
#include "metagame/rules/game/IGameMigrateService.h"
#include "metagame/rules/heroes/ICharacterService.h"
#include "metagame/rules/skills/ICharacterSkillService.h"
#include "metagame/state/CharacterSetState.h"

namespace rooftop {

namespace {

constexpr std::string_view ResearchedUnitsKey = "ResearchedUnits";
constexpr std::string_view DeviceIdKey = "DeviceId";

void WritePreferences(const GameSnapshot& snapshot)
{
	for (const auto& [key, value] : snapshot.PreferencesSnapshot)
		Preferences::Current().Encrypted.SetText(key, value);
}

} // namespace

GameSnapshot GameSnapshotLoader::Download()
{
	const PreferenceEntries& saved = Preferences::Current().Encrypted;
	const std::string device = _device.GetDeviceId();
	return {
		.Name = GameSnapshotIO::GetName(),
		.PreferencesSnapshot = {
			{std::string(ResearchedUnitsKey), saved.GetText(ResearchedUnitsKey)},
			{std::string(DeviceIdKey), device},
			{_storage.Key(), _serializer.Serialize(_storage.Get())},
		},
		.RandomSeed = RandomSeedProvider::GuidSeed().ToString(),
	};
}

GameSnapshot GameSnapshotLoader::DownloadWithNewSeed()
{
	// The seed is replaced before Download reads it, so that the snapshot holds the new one.
	RandomSeedProvider::SetGuid(Guid::New());
	return Download();
}

void GameSnapshotLoader::Check(const GameSnapshot& snapshot) const
{
	// Parsed only for the error that a malformed seed throws, here instead of halfway through
	// Play.
	Guid::Parse(snapshot.RandomSeed);
	const std::string* device = snapshot.FindPreference(DeviceIdKey);
	if (device && device->empty())
		throw FormatException("The snapshot doesn't tell which phone it came from.");
	// The game's key is made from the device id. A snapshot without a DeviceId entry is looked up
	// under this phone's id.
	const std::string* document = snapshot.FindPreference(GameStateStorage::KeyOf(device ? *device : _device.GetDeviceId()));
	if (!document)
		throw FormatException("The snapshot holds no game.");
	Owned<GameState> game;
	try
	{
		game = _serializer.Deserialize<GameState>(*document);
	}
	catch (const SerializationException&)
	{
		// The error stays untold: it quotes the game, which is nobody else's business.
	}
	if (!game || !game->CharacterSet || game->CharacterSet->Characters.IsEmpty())
		throw FormatException("The game in the snapshot is damaged.");
	Version::Parse(game->ClientVersion.View());
}

void GameSnapshotLoader::Upload(const GameSnapshot& snapshot)
{
	Check(snapshot);
	const GameSnapshot own = Download();
	// Writes the current game under its own key before the snapshot brings another device id.
	WritePreferences(own);
	try
	{
		Play(snapshot);
	}
	catch (...)
	{
		Play(own);
		throw;
	}
}

void GameSnapshotLoader::Play(const GameSnapshot& snapshot)
{
	// Comes first, as it brings the document and the device id that belongs to its key.
	WritePreferences(snapshot);
	_storage.SetDocument(_storage.GetDocument());
	_migration.Migrate(_storage.Get());
	_refresh.Run();
	_skills.RemoveAllTemporary();
	_heroes.RemoveAllTemporary();
	for (IKeepRecords& service : _keepers)
		service.Initialize();
	// Set last, so that the snapshot's seed holds whatever the steps above did with chance.
	RandomSeedProvider::SetGuid(Guid::Parse(snapshot.RandomSeed));
}

} // namespace rooftop
