/*
 * Translates signals of the game's course into switching parts of the scene on and off. Campaign
 * and arena missions share StartMission and EndMission; a restart clears traffic and movable
 * things, and a loaded scene is woken in a flow of its own. It keeps no record of what is on, so
 * the same switch may be thrown twice in a row.
 */
#include "game/flow/scenes/EnvironmentController.h"

#include "base/events/SignalBus.h"
#include "engine/flow/Waits.h"
#include "game/camera/IEnemiesCombatHighlighter.h"
#include "game/city/ICarTrafficService.h"
#include "game/city/IDistrictIdProvider.h"
#include "game/city/ISceneGridService.h"
#include "game/city/ITrafficLightService.h"
#include "game/flow/IRateUsService.h"
#include "game/interactions/ISkillTutorialController.h"
#include "game/movement/IInputManager.h"
#include "game/movement/IPlayerInputActivator.h"
#include "game/signals/ArenaMissionSignals.h"
#include "game/signals/CampaignSignals.h"
#include "game/signals/GameFlowSignals.h"
#include "game/signals/MissionSignals.h"
#include "game/skills/IWebPositionProvider.h"

namespace rooftop {

void EnvironmentController::Initialize()
{
	_subscriptions = {
		_signals.Subscribe<SceneLoadFinishedSignal>([this] { _flows.Start(WakeScene()); }),
		_signals.Subscribe<CampaignStateChangedSignal>([this](const CampaignStateChangedSignal& signal) {
			// Every other state counts as the end, so a new state added to the loop would also
			// switch the mission's helpers off.
			if (signal.State == BattleLoopState::Started)
				StartMission();
			else
				EndMission();
		}),
		_signals.Subscribe<CampaignMissionCompleteStartSignal>([this] { _playerInput.SetActivePlayerInput(false); }),
		_signals.Subscribe<MissionRestartSignal>([this] { BeginAnew(); }),
		_signals.Subscribe<CampaignMissionPreparedSignal>([this] { _rating.TryShowRateUs(); }),
		_signals.Subscribe<ArenaMissionStartedSignal>([this] { StartMission(); }),
		_signals.Subscribe<ArenaMissionCompletedSignal>(
			[this](const ArenaMissionCompletedSignal& signal) { EndMission(signal.HasPostBattleScreen); }),
		_signals.Subscribe<ArenaMissionFailSignal>([this] { EndMission(); }),
	};
}

void EnvironmentController::StartMission()
{
	_webs.Enable();
	_highlighter.Enable();
	_districts.SetupDistricts();
	_tutorials.Start();
	_input.SetActive(true);
	_playerInput.SetActivePlayerInput(true);
}

// The player keeps his input after an arena mission without a post-battle screen, since nothing
// covers the game then. The general input stays active in either case; only the player's own is
// taken.
void EnvironmentController::EndMission(bool isPlayerStopped)
{
	_webs.Disable();
	_highlighter.Disable();
	_tutorials.Stop();
	if (isPlayerStopped)
		_playerInput.SetActivePlayerInput(false);
}

// Leaves webs, highlighter and input as they are; those follow the mission's start and end.
void EnvironmentController::BeginAnew()
{
	_cars.Clear();
	_things.Clear();
	_lights.SynchronizeLights();
}

Flow<> EnvironmentController::WakeScene()
{
	_signals.Tell(TrySpawnEnvironmentSignal{});
	_lights.SynchronizeLights();
	// What the signal above has spawned gets one update before the grid becomes active.
	co_await NextUpdate();
	_grid.SetActive(true);
}

} // namespace rooftop
