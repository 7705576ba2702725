/*
 * A step of the start that holds references alone, so the services given to its constructor must
 * outlive it. Enter goes through LoadGame to the refresh and then leaves the state before it
 * returns.
 */
#pragma once

#include "app/boot/AbstractGameState.h"

namespace rooftop {

class GameRefresh;
class GameStateRecovery;
class IDeviceSettingsProvider;
class IGameMigrateService;
class IGameService;
class IGameStateStorage;

// Reads the player's game, or begins one, and adds to it what was configured since.
class GameInitializeState final : public AbstractGameState
{
public:
	GameInitializeState(GameStateMachine& stateMachine, IGameService& gameService, IGameMigrateService& migrateService,
		IDeviceSettingsProvider& deviceSettingsProvider, IGameStateStorage& gameStateStorage, GameRefresh& refresh,
		GameStateRecovery& recovery)
		: AbstractGameState(stateMachine), _gameService(gameService), _migrateService(migrateService),
		  _deviceSettingsProvider(deviceSettingsProvider), _gameStateStorage(gameStateStorage), _refresh(refresh),
		  _recovery(recovery) {}

	void Enter() override;
	void Exit() override;

private:
	// Leaves a game in place for the refresh: a true answer from the recovery keeps the migrated
	// one, a false one leads to CreateGame.
	void LoadGame();

	IGameService& _gameService;
	IGameMigrateService& _migrateService;
	IDeviceSettingsProvider& _deviceSettingsProvider;
	IGameStateStorage& _gameStateStorage;
	GameRefresh& _refresh;
	// Receives the whole load as a callable, and its answer decides between the two paths.
	GameStateRecovery& _recovery;
};

} // namespace rooftop
