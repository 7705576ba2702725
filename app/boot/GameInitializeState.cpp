/*
 * Turns the stored state into the player's game, or creates a new one when that doesn't succeed,
 * then refreshes it and enters the next step in the same call.
 */
#include "app/boot/GameInitializeState.h"

#include "app/boot/PreloadedState.h"
#include "app/storage/CreateGameDataOf.h"
#include "app/storage/GameStateRecovery.h"
#include "metagame/rules/game/CreateGameData.h"
#include "metagame/rules/game/GameRefresh.h"
#include "metagame/rules/game/IGameMigrateService.h"
#include "metagame/rules/game/IGameService.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "studio/TechFunnelLogger.h"

namespace rooftop {

void GameInitializeState::Enter()
{
	TechFunnelLogger::WriteEvent("GameInitializeState.Enter");
	LoadGame();
	// Comes after LoadGame on both paths, so a game that was just created is refreshed too.
	_refresh.Run();
	_stateMachine.Enter<PreloadedState>();
}

void GameInitializeState::Exit()
{
	TechFunnelLogger::WriteEvent("GameInitializeState.Exit");
}

void GameInitializeState::LoadGame()
{
	// The storage is read inside the lambda, so the read runs under TryLoad together with the
	// migration.
	auto load = [this] { _migrateService.Migrate(_gameStateStorage.Get()); };
	if (!_recovery.TryLoad(load))
		_gameService.CreateGame(CreateGameDataOf(_deviceSettingsProvider));
}

} // namespace rooftop
