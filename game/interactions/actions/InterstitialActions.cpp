/*
 * Decides whether the player is due an ad at the start of the game, waits a limited time for one
 * to be ready, and shows it. A second action turns on the ad service's throttling after loading,
 * if the configuration wants it.
 */
#include "game/interactions/actions/InterstitialActions.h"

#include "engine/flow/Waits.h"
#include "game/analytics/IAdsService.h"
#include "metagame/config/ads/IAdConfiguration.h"
#include "metagame/rules/game/IDateTimeProvider.h"
#include "metagame/rules/game/IGameService.h"
#include "metagame/rules/player/IInternalStatsProvider.h"

namespace rooftop {

// Those who come after it don't wait for a network that never answers.
Flow<> ShowInterstitialOnStart::Trigger()
{
	// Counted in updates, not seconds: 1800 of them are 30 seconds at 60 frames a second, but a
	// full minute at 30.
	constexpr int patience = 30 * 60; // frames
	if (!IsDue())
		co_return;
	for (int frame = 0; frame < patience && !_ads.IsInterstitialReady(); ++frame)
		co_await NextUpdate();
	// Asked again because the loop also ends when patience runs out, with no ad ready.
	if (_ads.IsInterstitialReady())
		co_await _interstitials.Show(InterstitialPlacementName::OnStart);
}

bool ShowInterstitialOnStart::IsDue() const
{
	if (_game.TimeSinceGameCreated() < _configuration.UserLifeToShowInterstitialOnStart())
		return false;
	const auto last = _stats.TryGetLastInterstitialShowTime(InterstitialPlacementName::OnStart);
	// An ad never shown before is due at once, and testing `last` first keeps the subtraction from
	// reading an empty value.
	return !last || _configuration.ShowInterstitialOnStartEveryTime()
		|| _clock.UtcNow() - *last >= _configuration.IntervalToShowInterstitialOnStart();
}

Flow<> StartThrottlingWhenGameLoaded::Trigger()
{
	if (_configuration.IsThrottlingStartsWhenGameLoaded())
		_ads.ThrottleInterstitial(ThrottleReason::ThrottleByGameLoaded);
	// Nothing is awaited here, so this statement is what makes the function a coroutine.
	co_return;
}

} // namespace rooftop
