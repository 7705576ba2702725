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
#include "metagame/state/CharacterUnlockState.h"
#include "metagame/state/GameState.h"
#include "metagame/state/HeroSquadState.h"

namespace rooftop {

namespace {

constexpr Version OldestSupported{3, 35, 0};

// Without what only a damaged game has or lacks, since the start would fail at it.
void Repair(GameState& game)
{
	Complete(game);
	auto isNameless = [](const auto& hero) { return hero->CharacterId.IsMissingOrEmpty(); };
	game.HeroesSquad->Members.RemoveAll(isNameless);
	game.CharacterUnlock->UnlockSequence->Sequence.RemoveAll(isNameless);
	game.CharacterSet->Characters.RemoveAll([](const auto& hero) { return hero->Id.IsMissingOrEmpty(); });
	if (game.CharacterSet->Characters.IsEmpty())
		throw InvalidOperationException("Nobody can be played in it.");
}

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
	Repair(gameState);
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
