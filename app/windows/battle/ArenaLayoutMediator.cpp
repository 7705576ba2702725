/*
 * Sets the battle screen's layout and its way out from the game's signals, and passes the player's
 * wish to leave on as a signal. The constructor makes all the subscriptions, and they last as long
 * as the mediator. A loaded scene or a started arena mission takes the way out back; a completed
 * mission decides on it anew.
 */
#include "app/windows/battle/ArenaLayoutMediator.h"

#include "base/events/SignalBus.h"
#include "game/signals/ArenaMissionSignals.h"
#include "game/signals/GameFlowSignals.h"
#include "metagame/config/missions/IArenaConfiguration.h"
#include "metagame/config/settings/IGameSettingsConfiguration.h"
#include "ui/battle/BattleScreenViewModel.h"
#include "ui/navigation/IWindowModelsFactory.h"

namespace rooftop {

ArenaLayoutMediator::ArenaLayoutMediator(IWindowModelsFactory& windows, SignalBus& signals,
	const IArenaConfiguration& arenas, const IGameSettingsConfiguration& settings)
	: _screen(windows.Build<BattleScreenViewModel>(true))
{
	// The listeners refer to the screen, the bus and both configurations. `_screen` keeps the
	// first alive; the others have to outlive this object.
	BattleScreenViewModel& screen = *_screen;
	_listeners.push_back(signals.Subscribe<SceneLoadFinishedSignal>([&](const SceneLoadFinishedSignal& signal) {
		const bool isArena = arenas.IsArenaScene(SceneId(signal.SceneName)).has_value();
		screen.BattleScreenViewType.Set(isArena ? BattleScreenViewType::Arena : BattleScreenViewType::Default);
		screen.YouCanLeave.SetAndTell(false);
	}));
	_listeners.push_back(signals.Subscribe<ArenaMissionStartedSignal>([&] { screen.YouCanLeave.SetAndTell(false); }));
	// If the setting asks for 5, a count of 4 keeps the way out closed and 5 opens it.
	_listeners.push_back(signals.Subscribe<ArenaMissionCompletedSignal>([&](const ArenaMissionCompletedSignal& signal) {
		screen.YouCanLeave.SetAndTell(signal.CompletedMissionsCount >= settings.LeaveButtonArenaLevelRequired());
	}));
	_listeners.push_back(screen.LeaveArena.Subscribe([&] { signals.Tell(ArenaLeaveRequestedSignal{}); }));
}

} // namespace rooftop
