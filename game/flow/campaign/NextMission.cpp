#include "game/flow/campaign/NextMission.h"

#include "base/Log.h"
#include "base/events/SignalBus.h"
#include "base/ids/SceneId.h"
#include "engine/flow/Waits.h"
#include "game/camera/ICameraManager.h"
#include "game/camera/IThirdPersonCamera.h"
#include "game/flow/IPlayerFactory.h"
#include "game/flow/IPlayerRepositioningService.h"
#include "game/flow/ISceneLoadService.h"
#include "game/flow/ISceneService.h"
#include "game/flow/campaign/CampaignRest.h"
#include "game/flow/scenes/CoverScreen.h"
#include "game/missions/ICampaignMissionService.h"
#include "game/signals/GameFlowSignals.h"
#include "metagame/config/missions/IArenaConfiguration.h"
#include "metagame/rules/heroes/IHeroesSquadService.h"
#include "ui/battle/BattleScreenViewModel.h"
#include "ui/navigation/IUINavigator.h"
#include "ui/navigation/IViewNavigationTrackingService.h"

namespace rooftop {

bool NextMission::IsHere() const { return _scenes.CurrentSceneId() == _scenes.CurrentMissionSceneId(); }
bool NextMission::IsInArena() const { return _arenas.IsArenaScene(_scenes.CurrentSceneId()).has_value(); }

Flow<> NextMission::PreparePlayerAndMission()
{
	_players.SpawnPlayer(_squad.SelectedMember());
	_signals.Tell(PrepareCameraSignal{});
	co_await StartMission();
	co_await _places.MoveToClosestMissionPoint();
	_navigator.Show<BattleScreenViewModel>();
}

// The player gets back to the battle screen even if this fails.
Flow<> NextMission::StartMission()
{
	try
	{
		const bool isSideMission = co_await _rest.TryStartMission();
		if (isSideMission)
			co_return;
		if (IsHere())
			co_await _campaign.StartMission();
		else
			_loads.Load(_scenes.CurrentMissionSceneId()); // nothing was on offer here
	}
	catch (...)
	{
		Log::Current().WriteException(std::current_exception(), "begin the next mission");
	}
}

Flow<> NextMission::GoOn()
{
	if (IsHere())
	{
		co_await StartHere();
		co_return;
	}
	co_await UpdatesUntil([this] { return _shown.IsCurrentViewBattleScreen(); }); // the player sees his rewards first
	_loads.Load(_scenes.CurrentMissionSceneId());
}

// Nobody sees the hero jump to where the mission begins. Windows that the player has opened meanwhile stay.
Flow<> NextMission::StartHere()
{
	if (!_rest.IsOn())
		_campaign.PlaceMission();
	const bool isCovered = _places.IsFarFromSpawnPoint() && _shown.IsCurrentViewBattleScreen();
	if (isCovered)
		co_await CoverScreen(_navigator);
	if (_loads.IsSceneLoading())
		co_return; // the mission comes with the scene
	co_await StartMission();
	const bool isMoved = co_await _places.TryToMoveToSpawnPoint();
	if (isMoved)
		_cameras.GetCamera(CameraType::Game)->Reset(); // he looks ahead, wherever the player has turned it
	if (isCovered)
		_navigator.Show<BattleScreenViewModel>();
}

bool NextMission::TryEnterArena()
{
	const std::optional<ArenaId> arena = _arenas.IsNeedToArenaLoad();
	if (arena)
		_loads.Load(_arenas.GetArenaScene(*arena));
	return arena.has_value();
}

} // namespace rooftop
