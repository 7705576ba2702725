#include "game/ads/InterstitialActions.h"

#include "engine/flow/Waits.h"
#include "engine/frame/FrameLoop.h"
#include "game/ads/IAdsService.h"
#include "game/flow/IFreePlayStatusProvider.h"
#include "metagame/config/ads/IAdConfiguration.h"
#include "metagame/rules/game/IDateTimeProvider.h"
#include "metagame/rules/game/IGameService.h"
#include "metagame/rules/player/IInternalStatsProvider.h"

namespace rooftop {

// Gives up after a while, since later actions mustn't wait for a network that never answers.
Flow<> ShowInterstitialOnStart::Trigger()
{
	constexpr double patience = 30; // seconds
	if (!IsDue())
		co_return;
	const Clock& clock = FrameLoop::Current().Time();
	const double end = clock.UnscaledTime() + patience;
	co_await UpdatesUntil([&] { return _ads.IsInterstitialReady() || clock.UnscaledTime() >= end; });
	if (_ads.IsInterstitialReady() && _freePlay.IsFreePlay().Value())
		co_await _interstitials.Show(InterstitialPlacementName::OnStart);
}

bool ShowInterstitialOnStart::IsDue() const
{
	if (_game.TimeSinceGameCreated() < _configuration.UserLifeToShowInterstitialOnStart())
		return false;
	const auto last = _stats.TryGetLastInterstitialShowTime(InterstitialPlacementName::OnStart);
	return !last || _configuration.ShowInterstitialOnStartEveryTime()
		|| _clock.UtcNow() - *last >= _configuration.IntervalToShowInterstitialOnStart();
}

Flow<> StartThrottlingWhenGameLoaded::Trigger()
{
	if (_configuration.IsThrottlingStartsWhenGameLoaded())
		_ads.ThrottleInterstitial(ThrottleReason::ThrottleByGameLoaded);
	co_return;
}

} // namespace rooftop
