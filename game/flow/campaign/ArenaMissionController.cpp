/*
 * Leads the player through an arena with flows that signals start. A loaded arena scene starts
 * Arrive, which begins the first mission. A completed mission starts Complete, which reaches
 * PlayNextLevel at once or after the player's choice in a popup. These steps run in _stages, which
 * Exit stops before it starts a way out in _flows, so leaving can't be cut off by its own stop.
 */
#include "game/flow/campaign/ArenaMissionController.h"

#include "base/Log.h"
#include "base/events/SignalBus.h"
#include "engine/flow/Waits.h"
#include "game/flow/ICutsceneManager.h"
#include "game/flow/IPlayerFactory.h"
#include "game/flow/IPlayerRepositioningService.h"
#include "game/interactions/IMissionActionsChain.h"
#include "game/interactions/TriggerableActionTriggerType.h"
#include "game/missions/ArenaMissionCompleteOption.h"
#include "game/missions/IMissionInfo.h"
#include "game/missions/MissionProviders.h"
#include "game/missions/MissionServices.h"
#include "game/missions/ScreenHelper.h"
#include "game/signals/ArenaMissionSignals.h"
#include "game/signals/CampaignSignals.h"
#include "game/signals/CheatSignals.h"
#include "game/signals/GameFlowSignals.h"
#include "game/signals/IndicatorSignals.h"
#include "game/signals/MissionAnalyticSignals.h"
#include "game/signals/PlayerSignals.h"
#include "metagame/config/missions/IArenaConfiguration.h"
#include "metagame/rules/heroes/IHeroesSquadService.h"
#include "metagame/rules/missions/ArenaSet.h"
#include "metagame/rules/missions/IArenaProgressService.h"
#include "metagame/rules/missions/IArenaSetProvider.h"
#include "studio/ResourcesUtility.h"
#include "ui/battle/BattleScreenViewModel.h"
#include "ui/battle/arena/ArenaMissionCompleteViewModel.h"
#include "ui/navigation/IUINavigator.h"
#include "ui/navigation/IWindowProvider.h"

namespace rooftop {

void ArenaMissionController::Initialize()
{
	_listeners.push_back(_signals.Subscribe<SceneLoadFinishedSignal>([this](const SceneLoadFinishedSignal& signal) {
		if (const std::optional<ArenaId> arena = _configuration.IsArenaScene(SceneId(signal.SceneName)))
			_stages.Start(Arrive(*arena));
		else if (IsInArena())
			ForgetArena();
	}));
	_listeners.push_back(_signals.Subscribe<RevivePlayerFailSignal>([this] { Exit(Leave(ArenaMissionFailReason::PlayerDead)); }));
	_listeners.push_back(_signals.Subscribe<ArenaLeaveRequestedSignal>(
		[this] { Exit(Leave(ArenaMissionFailReason::LeaveDuringMission)); }));
	// The mission is over here but still exists; Complete destroys it after the actions and the
	// popup.
	_listeners.push_back(_signals.Subscribe<ArenaMissionCompletedSignal>([this](const ArenaMissionCompletedSignal& signal) {
		_stages.Start(Complete(signal.IsNewCharacterObtained));
	}));
	_listeners.push_back(_signals.Subscribe<ArenaMissionCompleteOptionSelectedSignal>(
		[this](const ArenaMissionCompleteOptionSelectedSignal& signal) {
			// Leaving goes through Exit, which guards itself. Going on needs its own check, or a
			// mission could start while he is already on his way out.
			if (signal.ArenaMissionCompleteOption == ArenaMissionCompleteOption::Leave)
				Exit(LeaveAfterWin());
			else if (!_exit.IsPending())
				_stages.Start(PlayNextLevel());
		}));
	_listeners.push_back(_signals.Subscribe<SetArenaMissionCheatSignal>([this] {
		// A Complete that still waits would otherwise destroy the new mission or start another one
		// beside it.
		_stages.Stop();
		_stages.Start(BeginAnew());
	}));
}

bool ArenaMissionController::IsInArena() const { return !_arenas.Get().CurrentArenaId().IsMissing(); }

// The player arrives even if something fails on the way.
Flow<> ArenaMissionController::Arrive(ArenaId arena)
{
	constexpr float ShowFadeScreenDelay = 0.3f;
	_signals.Tell(StopInGameTrackingSignal{});
	// The arena is entered before the mission starts, because IsInArena decides whether he can
	// leave or play a next level.
	_progress.EnterArena(arena);
	_players.SpawnPlayer(_squad.SelectedMember());
	_signals.Tell(PrepareCameraSignal{});
	try
	{
		co_await _missions.StartMission();
		co_await _places.TryToMoveToSpawnPoint();
	}
	catch (...)
	{
		Log::Current().WriteException(std::current_exception(), "begin in the arena");
	}
	// From here on the steps lie outside the try, so a mission that failed to start doesn't leave
	// the player behind the fade.
	co_await RealSeconds(ShowFadeScreenDelay);
	SetActiveScreens(_windows, FadeScreen(false));
	_navigator.Show<BattleScreenViewModel>();
}

// Somebody has taken him to another scene, where the campaign goes on already.
void ArenaMissionController::ForgetArena()
{
	// Stops first, so that no waiting stage starts an arena mission in the other scene. The arena
	// set is then told directly, not through _progress as in the other ways out, so no reason is
	// given.
	_stages.Stop();
	_arenas.Get().ExitArena();
}

// The player leaves only once, however often he asks. What would lead to the next stage stops.
void ArenaMissionController::Exit(Flow<> way)
{
	// If he dies and also asks to leave, the first way runs and the second is dropped. Once the
	// arena is left, IsInArena refuses further wishes.
	if (_exit.IsPending() || !IsInArena())
		return;
	_stages.Stop();
	_exit = _flows.Start(std::move(way));
}

Flow<> ArenaMissionController::Leave(ArenaMissionFailReason reason)
{
	_signals.Tell(DeactivateEnemyIndicatorsSignal{});
	// The mission fails before the actions run and is destroyed after them; the arena itself is
	// left only when the mission is gone.
	_missions.TryFailCurrentMission(reason);
	co_await _actions.Execute(TriggerableActionTriggerType::ArenaMissionFail);
	co_await _missions.DestroyCurrentMission();
	_progress.ExitArena(reason);
	co_await ResourcesUtility::UnloadUnusedAssets();
}

Flow<> ArenaMissionController::LeaveAfterWin()
{
	// The actions of a failed mission also accompany leaving after a win. Those of a completed one
	// belong to PlayNextLevel, which starts a mission right after them.
	co_await _actions.Execute(TriggerableActionTriggerType::ArenaMissionFail);
	_progress.ExitArena(ArenaMissionFailReason::LeaveAfterComplete);
}

// Some arenas leave time to breathe: the player sees what he got, and decides. Others go on at once.
Flow<> ArenaMissionController::Complete(bool isNewCharacterObtained)
{
	constexpr float CompleteMissionDelay = 1.5f;
	_signals.Tell(DeactivateEnemyIndicatorsSignal{});
	co_await ResourcesUtility::UnloadUnusedAssets();
	// Asked once, so that the delay, the popup and the step to the next level agree, whatever
	// changes during the waits.
	const bool hasPostBattleScreen = _arenas.Get().HasPostBattleScreen();
	if (hasPostBattleScreen)
	{
		co_await Delay(CompleteMissionDelay);
		if (!_current.CurrentMissionInfo())
			co_return; // testers have begun it anew
	}
	co_await _actions.ExecuteBeforeArenaMissionComplete(isNewCharacterObtained);
	if (hasPostBattleScreen)
		_windows.GetPopup<ArenaMissionCompleteViewModel>(true)->TryShow.Execute();
	// With a popup this flow ends here, and the player's choice comes back as
	// ArenaMissionCompleteOptionSelectedSignal.
	co_await _missions.DestroyCurrentMission();
	if (!hasPostBattleScreen)
		co_await PlayNextLevel();
}

Flow<> ArenaMissionController::PlayNextLevel()
{
	// Nothing starts if the arena has been left by the time the next level is due.
	if (!IsInArena())
		co_return;
	co_await _actions.Execute(TriggerableActionTriggerType::ArenaMissionComplete);
	co_await _missions.StartMission();
}

Flow<> ArenaMissionController::BeginAnew()
{
	// Runs within _stages as well, so an exit stops it like any other stage. No actions are
	// executed between the old mission and the new one.
	_cutscenes.ForceDestroyAllCutscenes();
	_signals.Tell(CampaignStateChangedSignal{BattleLoopState::Ended});
	co_await _missions.DestroyCurrentMission();
	co_await _missions.StartMission();
	SetActiveScreens(_windows, MissionScreens(ScreenShowType::Show));
	SetActiveScreens(_windows, MissionScreens(ScreenShowType::MakeVisible));
}

} // namespace rooftop
