#include "app/boot/GameInitializeState.h"

#include "app/boot/PreloadedState.h"
#include "app/storage/CreateGameDataOf.h"
#include "app/storage/GameStateRecovery.h"
#include "metagame/config/features/GameFeaturesConfig.h"
#include "metagame/config/features/IGameFeaturesConfiguration.h"
#include "metagame/rules/battlepass/IBattlePassInitializeService.h"
#include "metagame/rules/dailyrewards/IDailyRewardSequenceInitializeService.h"
#include "metagame/rules/districts/IDistrictService.h"
#include "metagame/rules/game/CreateGameData.h"
#include "metagame/rules/game/IGameMigrateService.h"
#include "metagame/rules/game/IGameService.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/missions/IArenaService.h"
#include "metagame/rules/missions/IEventMissionInitializeService.h"
#include "metagame/rules/player/ITutorialService.h"
#include "metagame/rules/skins/ICharacterSkinService.h"
#include "studio/TechFunnelLogger.h"

namespace rooftop {

void GameInitializeState::Enter()
{
	TechFunnelLogger::WriteEvent("GameInitializeState.Enter");
	LoadGame();
	RefreshGame();
	_stateMachine.Enter<PreloadedState>();
}

void GameInitializeState::Exit()
{
	TechFunnelLogger::WriteEvent("GameInitializeState.Exit");
}

void GameInitializeState::LoadGame()
{
	auto load = [this] { _migrateService.Migrate(_gameStateStorage.Get()); };
	if (!_recovery.TryLoad(load))
		_gameService.CreateGame(CreateGameDataOf(_deviceSettingsProvider));
}

void GameInitializeState::RefreshGame()
{
	_districtService.RefreshDistricts();
	_districtService.RefreshProgressions();
	_districtService.RefreshProgressionCounters();
	_arenaService.RefreshArenas();
	_eventMissionInitializeService.RefreshEventMissions();
	_characterSkinService.RefreshSkinUnlockers();
	_dailyRewardSequenceInitializeService.RefreshDailyRewards();
	_battlePassInitializeService.RefreshBattlePass();
	_battlePassInitializeService.RefreshProgressionCounters();
	if (_gameFeaturesConfiguration.Get().IsAirComboTutorialDisabled)
		_tutorialService.CompleteSequence(TutorialSequenceId::AirComboSkill);
}

} // namespace rooftop
