/*
 * Answers a failed revival and a wish to restart in the same way, through Restart. Inside an
 * arena, or while an earlier restart is pending, it does nothing. Otherwise it either starts
 * BeginAnew, which darkens the screen, clears the mission and has NextMission set up hero and
 * mission, or just revives the hero.
 */
#include "game/flow/campaign/MissionRestartController.h"

#include "base/events/SignalBus.h"
#include "game/combat/IDeathHandler.h"
#include "game/flow/ISceneLoadService.h"
#include "game/flow/campaign/MissionChainProgressController.h"
#include "game/flow/campaign/MissionCleanup.h"
#include "game/flow/campaign/NextMission.h"
#include "game/flow/campaign/SideMissionChoice.h"
#include "game/flow/scenes/CoverScreen.h"
#include "game/missions/IMissionLoop.h"
#include "game/missions/MissionProviders.h"
#include "game/signals/CampaignSignals.h"
#include "game/signals/MissionSignals.h"
#include "game/signals/PlayerSignals.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "metagame/rules/missions/ArenaSet.h"
#include "metagame/rules/missions/IArenaSetProvider.h"

namespace rooftop {

void MissionRestartController::Initialize()
{
	_subscriptions = {
		_signals.Subscribe<RevivePlayerFailSignal>([this] { Restart(); }),
		_signals.Subscribe<MissionRestartSignal>([this] { Restart(); }),
	};
}

void MissionRestartController::Restart()
{
	if (!_arenas.Get().CurrentArenaId().IsMissing() || _restart.IsPending())
		return;
	const bool isPlaying = _missions.CurrentMissionLoop() || _choice.IsOn();
	// Told before the way is chosen, so listeners hear of the end even if the hero is merely
	// revived below.
	if (isPlaying)
		_signals.Tell(CampaignStateChangedSignal{BattleLoopState::Ended});
	if (isPlaying && !_chain.IsBetweenMissions() && !_loads.IsSceneLoading())
		_restart = _flows.Start(BeginAnew());
	else if (IUnit* player = _players.Player())
		player->DeathHandler().Revive(); // the next mission is for the living
}

Flow<> MissionRestartController::BeginAnew()
{
	co_await CoverScreen(_navigator);
	co_await _cleanup.Run();
	_choice.Forget();
	_signals.Tell(MissionClearedSignal{});
	// The flow has waited since Restart looked, so a scene load may have begun in between; then
	// nothing is set up here.
	if (!_loads.IsSceneLoading())
		co_await _next.PreparePlayerAndMission();
}

} // namespace rooftop
