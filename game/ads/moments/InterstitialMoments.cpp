/*
 * Turns four kinds of moments into requests for interstitials: time without ads, inactivity,
 * landings in free play and changes of window. The first two add up frame time in Tick, the other
 * two wait for events subscribed in Initialize. They only ask; whether an ad appears is decided
 * behind the interface that they call.
 */
#include "game/ads/moments/InterstitialMoments.h"

#include "base/container/Container.h"
#include "game/ads/IAdsService.h"
#include "game/ads/InterstitialActions.h"
#include "game/core/GameTime.h"
#include "game/flow/IFreePlayStatusProvider.h"
#include "game/flow/IInactiveStatusProvider.h"
#include "game/interactions/ITriggerableActionsQueueController.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/UnitSignals.h"
#include "metagame/config/ads/IAdConfiguration.h"
#include "metagame/rules/game/IDateTimeProvider.h"
#include "ui/navigation/IViewNavigationTrackingService.h"

namespace rooftop {

// --- Every so many seconds

void ShowInterstitialEveryTimeIntervalController::Initialize()
{
	// Read once, while the inactive controller below reads its interval on each tick that it
	// counts.
	_interval = static_cast<float>(_configuration.InterstitialEveryTimeIntervalSeconds());
	const auto begin = [this] { _elapsed = 0; };
	// An ad of any of these kinds starts the count anew, whoever asked for it.
	_shown = {_ads.OnRewardedShown.Subscribe(begin), _ads.OnInterstitialShown.Subscribe(begin), _ads.OnMRECShown.Subscribe(begin)};
}

void ShowInterstitialEveryTimeIntervalController::Tick()
{
	if (_interval <= 0)
		return;
	_elapsed += FrameTime();
	if (_elapsed < _interval)
		return;
	// Reset before free play is checked, so a moment outside it is lost and not postponed. With
	// 120 seconds, a miss at 120 means the next chance comes at 240.
	_elapsed = 0;
	if (!_configuration.InterstitialEveryTimeOnlyAtFreePlay() || _freePlay.IsFreePlay().Value())
		_interstitials.Request(InterstitialPlacementName::EveryTimeInterval);
}

// --- The inactive player

void ShowInactiveInterstitialController::Tick()
{
	if (!_player.IsInactive().Value())
	{
		// A single active tick discards the time gathered so far.
		_elapsed = 0;
		return;
	}
	_elapsed += FrameTime();
	if (_elapsed <= static_cast<float>(_configuration.InactiveInterstitialIntervalSeconds()))
		return;
	// A player who stays inactive is asked for again after another full interval.
	_elapsed = 0;
	_interstitials.Request(InterstitialPlacementName::Inactive);
}

// --- Landing

void ShowInterstitialOnFreePlayLandingController::Initialize()
{
	// Each spawn puts the landing subscription of the new player in place of the last one.
	_spawn = _players.OnSpawnPlayer().Subscribe(
		[this](IUnit& player) { _landing = player.Events().Subscribe<UnitLandedSignal>([this] { Land(); }); });
}

void ShowInterstitialOnFreePlayLandingController::Land()
{
	// With an interval of 5 minutes and free play entered at 12:00, a landing at 12:04 asks for
	// nothing and one at 12:05 does. Later landings ask as well, since nothing is reset here.
	const bool isPlayingLong =
		_clock.UtcNow() - _freePlay.LastFreePlayEnter() >= _configuration.FreePlayLandingInterstitialInterval();
	if (_freePlay.IsFreePlay().Value() && isPlayingLong)
		_interstitials.Request(InterstitialPlacementName::OnFreePlayLanding);
}

// --- Another window

void ShowInterstitialOnScreenChangeController::Initialize()
{
	constexpr auto moment = TriggerableActionTriggerType::ScreenChange;
	// Registered once; the subscription below only triggers the moment, and the queue runs the
	// action.
	_actions.RegisterAction<ShowInterstitial<InterstitialPlacementName::OnBattleScreenReturn>>(moment);
	_change = _windows.CurrentViewChanged.Subscribe([this](const std::string& now, const std::string& before) {
		if (_configuration.CanShowInterstitialOnScreenChange(Text(now), Text(before)))
			_flows.Start(_actions.TriggerAsync(moment));
	});
}

} // namespace rooftop
