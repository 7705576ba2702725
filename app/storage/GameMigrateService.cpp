#include "app/storage/GameMigrateService.h"

#include "app/storage/CreateGameDataOf.h"
#include "app/storage/MigrationSteps.h"
#include "base/Errors.h"
#include "base/records/Complete.h"
#include "engine/phone/IDevice.h"
#include "metagame/rules/game/CreateGameData.h"
#include "metagame/rules/game/IGameService.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/state/CharacterSetState.h"
#include "metagame/state/GameState.h"

namespace rooftop {

namespace {

constexpr Version OldestSupported{3, 35, 0};

} // namespace

void GameMigrateService::Migrate(GameState& gameState)
{
	const Version saved = Version::Parse(gameState.ClientVersion.View());
	if (saved < OldestSupported)
	{
		ResetProgress(gameState);
		return;
	}
	for (const MigrationStep& step : MigrationSteps())
		if (saved < step.Since)
			step.Run({gameState, _portalMissionDatabase, _contentService, _contentPackConfiguration});
	Complete(gameState); // or a damaged one would fail wherever a part is missing
	if (gameState.CharacterSet->Characters.IsEmpty())
		throw InvalidOperationException("Nobody can be played in it.");
	gameState.ClientVersion = IDevice::Current().Facts().Version;
	_gameStateStorage.Save();
}

void GameMigrateService::ResetProgress(const GameState& oldState)
{
	const DateTime createdAt = oldState.CreatedAt;
	const bool isNoAdsPurchased = oldState.IsNoAdsPurchased;
	const bool isPlayOfflinePurchased = oldState.IsPlayOfflinePurchased;

	_gameService.CreateGame(CreateGameDataOf(_deviceSettingsProvider));
	GameState& newState = _gameStateStorage.Get();
	newState.CreatedAt = createdAt;
	newState.IsNoAdsPurchased = isNoAdsPurchased;
	newState.IsPlayOfflinePurchased = isPlayOfflinePurchased;
	_gameStateStorage.Save();
}

} // namespace rooftop
