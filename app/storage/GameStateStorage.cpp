/*
 * Holds the game in memory and writes it to the encrypted preferences under a key made from the
 * device id. The text is read at the first Get; callers then change the returned object in place
 * and call Save. Several saves in one frame end in a single write after the late update, but while
 * frames are stopped each save writes at once. Create and SetDocument drop the object, so
 * references from an earlier Get end with them.
 */
#include "app/storage/GameStateStorage.h"

#include "app/storage/IDataSerializer.h"
#include "base/AssertUtils.h"
#include "base/text/Format.h"
#include "engine/flow/Waits.h"
#include "engine/phone/AppLife.h"
#include "engine/preferences/Preferences.h"
#include "metagame/rules/game/EntityCache.h"
#include "metagame/rules/game/IDeviceIdProvider.h"
#include "metagame/state/CampaignStatsState.h"

namespace rooftop {

GameStateStorage::GameStateStorage(IDataSerializer& dataSerializer, const IDeviceIdProvider& deviceIdProvider,
	EntityCache& entities)
	: _dataSerializer(dataSerializer), _deviceIdProvider(deviceIdProvider), _entities(entities),
	  _framesStopping(AppLife::Current().FramesStopping.Subscribe([this] {
		  // A pending write waits for the end of a frame, and with the frames stopping it would be
		  // left waiting.
		  if (_saveTask.IsPending())
			  Write();
	  }))
{
}

bool GameStateStorage::IsStateExists() const
{
	return _gameState || !GetDocument().empty();
}

GameState& GameStateStorage::Get()
{
	CheckExists();
	if (!_gameState)
	{
		// Goes into a local first, so a text that fails leaves no half-read game behind.
		Owned<GameState> saved = _dataSerializer.Deserialize<GameState>(GetDocument());
		if (!saved)
			throw SerializationException("The saved game is null.");
		_gameState = std::move(saved);
		if (_gameState->CampaignStats)
			_gameState->CampaignStats->LevelInSession = 0;
	}
	return *_gameState;
}

void GameStateStorage::Create(Owned<GameState> gameState)
{
	AssertUtils::NotNull(gameState, "gameState");
	// Emptied before the old game goes, so that nothing cached from it outlasts it.
	_entities = {};
	_gameState = std::move(gameState);
	Save();
}

void GameStateStorage::Save()
{
	CheckExists();
	if (!_gameState) // what nobody has read yet has no changes
		return;
	if (AppLife::Current().AreFramesStopped())
	{
		Write();
		Preferences::Current().Flush();
	}
	else if (!_saveTask.IsPending())
		_saveTask = _flows.Start(WriteAfterFrame());
}

Flow<> GameStateStorage::WriteAfterFrame()
{
	co_await AfterLateUpdate();
	Write();
}

void GameStateStorage::Write()
{
	Preferences::Current().Encrypted.SetText(Key(), _dataSerializer.Serialize(*_gameState));
}

std::string GameStateStorage::GetDocument() const
{
	return Preferences::Current().Encrypted.GetText(Key());
}

void GameStateStorage::SetDocument(std::string document)
{
	// A write still waiting would reach for the game that is set to null below.
	_saveTask.Stop();
	_entities = {};
	_gameState = nullptr;
	Preferences::Current().Encrypted.SetText(Key(), std::move(document));
}

void GameStateStorage::SetAside(const std::string& document) const
{
	if (document.empty())
		return;
	PreferenceEntries& saved = Preferences::Current().Encrypted;
	int number = 1;
	// Reads the number anew at each call. For the device "ab" the first text goes to
	// "GameState_ab_Broken1" and a different one to "GameState_ab_Broken2"; one that is already
	// there ends the search with nothing written.
	auto key = [&] { return Format("{0}_Broken{1}", Key(), number); };
	for (; saved.Has(key()); ++number)
		if (saved.GetText(key()) == document)
			return;
	saved.SetText(key(), document);
}

std::string GameStateStorage::Key() const
{
	return KeyOf(_deviceIdProvider.Get());
}

// With an empty id this gives "GameState_", the beginning by which DeviceSettingsProvider finds
// saved games.
std::string GameStateStorage::KeyOf(std::string_view deviceId) { return Format("GameState_{0}", deviceId); }

void GameStateStorage::CheckExists() const
{
	if (!IsStateExists())
		throw InvalidOperationException("The game state does not exists. You must create it first");
}

} // namespace rooftop
