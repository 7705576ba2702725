/*
 * Decides whether an interstitial is due at the start, waits a limited time for one to be ready
 * and passes it to the interstitials to show. A separate action turns on throttling when it is
 * triggered, if the configuration asks for that.
 */
#include "game/ads/InterstitialActions.h"

#include "engine/flow/Waits.h"
#include "engine/frame/FrameLoop.h"
#include "game/ads/IAdsService.h"
#include "metagame/config/ads/IAdConfiguration.h"
#include "metagame/rules/game/IDateTimeProvider.h"
#include "metagame/rules/game/IGameService.h"
#include "metagame/rules/player/IInternalStatsProvider.h"

namespace rooftop {

static bool IsInterstitialOnStartDue(const IGameService& game, const IAdConfiguration& configuration,
	const IDateTimeProvider& dates, const IInternalStatsProvider& stats)
{
	if (game.TimeSinceGameCreated() < configuration.UserLifeToShowInterstitialOnStart())
		return false;
	const auto last = stats.TryGetLastInterstitialShowTime(InterstitialPlacementName::OnStart);
	// Without an earlier showing the ad is due at once. With an interval of 24 hours, one shown 23
	// hours ago holds it back, and one shown exactly 24 hours ago doesn't.
	return !last || configuration.ShowInterstitialOnStartEveryTime()
		|| dates.UtcNow() - *last >= configuration.IntervalToShowInterstitialOnStart();
}

// Gives up after a while, since later actions mustn't wait for a network that never answers.
Flow<> ShowInterstitialOnStart(IInterstitials& interstitials, IAdsService& ads, IGameService& game,
	IAdConfiguration& configuration, IDateTimeProvider& dates, IInternalStatsProvider& stats)
{
	// The flow keeps its parameters as references across the waits, so the services must outlive
	// it.
	constexpr double patience = 30; // seconds
	if (!IsInterstitialOnStartDue(game, configuration, dates, stats))
		co_return;
	const Clock& clock = FrameLoop::Current().Time();
	const double end = clock.UnscaledTime() + patience;
	co_await UpdatesUntil([&] { return ads.IsInterstitialReady() || clock.UnscaledTime() >= end; });
	// Asked again because the wait also ends when patience runs out; then the flow ends without an
	// ad.
	if (ads.IsInterstitialReady())
		co_await interstitials.Show(InterstitialPlacementName::OnStart);
}

Flow<> StartThrottlingWhenGameLoaded::Trigger()
{
	if (_configuration.IsThrottlingStartsWhenGameLoaded())
		_ads.ThrottleInterstitial(ThrottleReason::ThrottleByGameLoaded);
	co_return;
}

} // namespace rooftop
