#include "game/flow/campaign/NextMission.h"

#include "base/events/SignalBus.h"
#include "engine/flow/Waits.h"
#include "game/flow/IPlayerFactory.h"
#include "game/flow/IPlayerRepositioningService.h"
#include "game/flow/ISceneLoadService.h"
#include "game/flow/ISceneService.h"
#include "game/missions/ICampaignMissionService.h"
#include "game/missions/ISideMissions.h"
#include "game/signals/GameFlowSignals.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/heroes/IHeroesSquadService.h"
#include "metagame/rules/missions/ISideMissionProgressProvider.h"
#include "metagame/rules/missions/SideMissionProgress.h"
#include "metagame/state/GameState.h"
#include "metagame/state/MissionChainState.h"
#include "ui/battle/BattleScreenViewModel.h"
#include "ui/battle/SideMissionSelectionViewModel.h"
#include "ui/navigation/IUINavigator.h"
#include "ui/navigation/IViewNavigationTrackingService.h"
#include "ui/navigation/IWindowProvider.h"

namespace rooftop {

Flow<> NextMission::PreparePlayerAndMission()
{
	_players.SpawnPlayer(_squad.SelectedMember());
	_signals.Tell(PrepareCameraSignal{});
	co_await StartMission(true);
	_navigator.Show<BattleScreenViewModel>();
}

Flow<> NextMission::StartMission(bool moveToClosestMissionPoint)
{
	if (!_game.Get().MissionChainState->IsSideMissionChainActive)
		co_await _campaign.StartMission();
	else if (const MissionChainId chain = _sideProgress.Get().CurrentChainId(); _sideDatabase.FindChain(chain))
		co_await _sideMissions.StartMission(chain);
	else
	{
		_sideProgress.Get().ResetCurrentChainId(); // the game may have lost it since
		OfferSideMissions();
	}
	if (moveToClosestMissionPoint)
		co_await _places.MoveToClosestMissionPoint();
	else
		co_await _places.TryToMoveToSpawnPoint();
}

Flow<> NextMission::GoOn()
{
	const SceneId scene = _scenes.CurrentMissionSceneId();
	if (scene == _scenes.CurrentSceneId())
	{
		co_await StartMission(false);
		co_return;
	}
	co_await UpdatesUntil([this] { return _shown.IsCurrentViewBattleScreen(); }); // the player sees his rewards first
	_loads.Load(scene);
}

void NextMission::OfferSideMissions()
{
	_windows.GetPopup<SideMissionSelectionViewModel>(true)->TryShow.Execute();
}

} // namespace rooftop
