#pragma once

#include "app/boot/AbstractGameState.h"

namespace rooftop {

class GameStateRecovery;
class IArenaService;
class IBattlePassInitializeService;
class ICharacterSkinService;
class IDailyRewardSequenceInitializeService;
class IDeviceSettingsProvider;
class IDistrictService;
class IEventMissionInitializeService;
class IGameFeaturesConfiguration;
class IGameMigrateService;
class IGameService;
class IGameStateStorage;
class ITutorialService;

// Reads the player's game, or begins one, and adds to it what was configured since.
class GameInitializeState final : public AbstractGameState
{
public:
	GameInitializeState(GameStateMachine& stateMachine, IGameService& gameService,
		IGameMigrateService& migrateService, IDeviceSettingsProvider& deviceSettingsProvider,
		IGameStateStorage& gameStateStorage, IDistrictService& districtService,
		ICharacterSkinService& characterSkinService, IGameFeaturesConfiguration& gameFeaturesConfiguration,
		ITutorialService& tutorialService, IArenaService& arenaService,
		IEventMissionInitializeService& eventMissionInitializeService,
		IDailyRewardSequenceInitializeService& dailyRewardSequenceInitializeService,
		IBattlePassInitializeService& battlePassInitializeService, GameStateRecovery& recovery)
		: AbstractGameState(stateMachine), _gameService(gameService), _migrateService(migrateService),
		  _deviceSettingsProvider(deviceSettingsProvider), _gameStateStorage(gameStateStorage),
		  _districtService(districtService), _characterSkinService(characterSkinService),
		  _gameFeaturesConfiguration(gameFeaturesConfiguration), _tutorialService(tutorialService),
		  _arenaService(arenaService), _eventMissionInitializeService(eventMissionInitializeService),
		  _dailyRewardSequenceInitializeService(dailyRewardSequenceInitializeService),
		  _battlePassInitializeService(battlePassInitializeService), _recovery(recovery) {}

	void Enter() override;
	void Exit() override;

private:
	void LoadGame();
	void RefreshGame();

	IGameService& _gameService;
	IGameMigrateService& _migrateService;
	IDeviceSettingsProvider& _deviceSettingsProvider;
	IGameStateStorage& _gameStateStorage;
	IDistrictService& _districtService;
	ICharacterSkinService& _characterSkinService;
	IGameFeaturesConfiguration& _gameFeaturesConfiguration;
	ITutorialService& _tutorialService;
	IArenaService& _arenaService;
	IEventMissionInitializeService& _eventMissionInitializeService;
	IDailyRewardSequenceInitializeService& _dailyRewardSequenceInitializeService;
	IBattlePassInitializeService& _battlePassInitializeService;
	GameStateRecovery& _recovery;
};

} // namespace rooftop
