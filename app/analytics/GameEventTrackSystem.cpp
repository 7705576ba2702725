/*
 * Sends a numbered tracking event when a mission starts and then at intervals, with the number of
 * times it was begun again. Signals lead to Start and Restart or stop the heartbeat. The count of
 * activations is kept in the saved state, the event number only in memory.
 */
#include "app/analytics/GameEventTrackSystem.h"

#include "base/events/SignalBus.h"
#include "base/maths/Saturate.h"
#include "engine/flow/Waits.h"
#include "game/analytics/IAnalytics.h"
#include "game/signals/ArenaMissionSignals.h"
#include "game/signals/MissionAnalyticSignals.h"
#include "game/signals/MissionSignals.h"
#include "metagame/config/settings/IGameSettingsConfiguration.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/state/GameState.h"

namespace rooftop {

void GameEventTrackSystem::Initialize()
{
	if (!_settings.InGameTrackingEventEnabled())
		return;
	// Without this, a second Initialize would answer each signal twice.
	_listeners.clear();
	_listeners.push_back(_signals.Subscribe<StartMissionAnalyticsSignal>([this] { Start(); }));
	_listeners.push_back(_signals.Subscribe<ArenaMissionStartedSignal>([this] { Start(); }));
	_listeners.push_back(_signals.Subscribe<MissionRestartSignal>([this] { Restart(); }));
	_listeners.push_back(_signals.Subscribe<StopInGameTrackingSignal>([this] { _heartbeat.Stop(); }));
	// The first Start after this keeps the count, as _isNextMissionNew is still false: a saved 1
	// becomes 2, and Tell sends 1.
	SetActivations(SaturatedAdd(Activations(), 1));
}

void GameEventTrackSystem::Start()
{
	if (_isNextMissionNew)
		SetActivations(1);
	_isNextMissionNew = true;
	_counter = 0;
	_heartbeat.Stop();
	_heartbeat.Start(TellNowAndThen());
}

void GameEventTrackSystem::Restart()
{
	_heartbeat.Stop();
	// Makes the next Start keep the raised count instead of setting it back to 1.
	_isNextMissionNew = false;
	SetActivations(SaturatedAdd(Activations(), 1));
}

// In the game's time: a pause doesn't count.
Flow<> GameEventTrackSystem::TellNowAndThen()
{
	Tell();
	const double interval = _settings.InGameTrackingEventSendInterval().TotalSeconds();
	// With an interval of 0 or less, only the first event is sent.
	while (interval > 0)
	{
		co_await Seconds(interval);
		Tell();
	}
}

void GameEventTrackSystem::Tell() { _analytics.SendInGameTrackingEvent(_counter++, Activations() - 1); }

int GameEventTrackSystem::Activations() const { return _storage.Get().InGameTrackingActivationNumber; }

void GameEventTrackSystem::SetActivations(int count)
{
	_storage.Get().InGameTrackingActivationNumber = count;
	_storage.Save();
}

} // namespace rooftop
