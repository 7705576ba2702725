/*
 * Turns a request for an ad into a refusal, an interstitial or a rewarded ad. The two TryShow
 * methods choose the kind, and the mixer may swap one for the other. The Show methods then hand
 * the provider callbacks, which run BeginAd when the ad appears and EndAd when it closes. They
 * share _lastAd: showing, closing and throttling move it, and IsInterstitialThrottled compares it
 * with the clock. Initialize starts the flow that brings the provider up.
 */
#include "game/ads/showing/AdsService.h"

#include "base/ids/InterstitialPlacementName.h"
#include "base/ids/RewardedPlacementName.h"
#include "engine/flow/Waits.h"
#include "engine/frame/FrameLoop.h"
#include "engine/phone/IDevice.h"
#include "game/ads/showing/MediationAdsProvider.h"
#include "game/analytics/IAnalytics.h"
#include "game/audio/IMusicManager.h"
#include "game/interactions/ITriggerableActionsQueueController.h"
#include "game/units/IPlayerProvider.h"
#include "metagame/config/Lookup.h"
#include "metagame/config/ads/AdType.h"
#include "metagame/config/ads/IAdConfiguration.h"
#include "metagame/config/ads/InterstitialAvailabilityConfig.h"
#include "metagame/rules/game/IGameService.h"
#include "metagame/rules/missions/ICampaignLevelProvider.h"
#include "metagame/rules/player/IInternalStatsProvider.h"

#include <cmath>

namespace rooftop {

namespace {

// Unscaled, so that slowing or stopping the game's time doesn't stretch the wait between ads.
double Now() { return FrameLoop::Current().Time().UnscaledTime(); }

} // namespace

void AdsService::Initialize() { _flows.Start(InitializeProvider()); }

// The first try is made even offline. Later ones come after 5 real seconds and skip the provider
// while there is no network. The trigger fires once, after the first success.
Flow<> AdsService::InitializeProvider()
{
	constexpr float SecondsBetweenTries = 5;
	bool isInitialized = co_await _provider.Initialize();
	while (!isInitialized)
	{
		co_await RealSeconds(SecondsBetweenTries);
		if (IDevice::Current().Facts().IsOnline)
			isInitialized = co_await _provider.Initialize();
	}
	_actions.Trigger(TriggerableActionTriggerType::AdsInitialized);
}

bool AdsService::IsInitialized() const { return _provider.IsInitialized(); }
bool AdsService::IsRewardedReady() const { return _provider.Rewarded.IsReady(); }
bool AdsService::IsInterstitialReady() const { return _provider.Interstitial.IsReady(); }
void AdsService::LoadInterstitial() { _provider.Interstitial.Load(); }
void AdsService::LoadRewarded() { _provider.Rewarded.Load(); }
void AdsService::LoadMREC() { _provider.Rectangle.Load(); }
void AdsService::HideMREC() { _provider.Rectangle.Hide(); }
void AdsService::ClearInterstitialCallbacks() { _provider.Interstitial.ClearCallbacks(); }

// The delay depends on the age of the player's game, and stays the same for the whole run.
int AdsService::InterstitialDelaySeconds() const
{
	// Hours are rounded up: a game 30 minutes old asks for hour 1, one of 23.5 hours for hour 24.
	// Keeping the answer also lets ThrottleInterstitial subtract the same number that
	// IsInterstitialThrottled adds later.
	if (!_interstitialDelay)
		_interstitialDelay = _configuration.GetInterstitialDelaySeconds(
			static_cast<int>(std::ceil(static_cast<float>(_game.TimeSinceGameCreated().TotalHours()))));
	return *_interstitialDelay;
}

// --- Whether an ad may be shown now

ShowAdResult AdsService::TryShowInterstitial(
	AdAction onClose, AdFailure onFail, const InterstitialPlacementName& placement, bool isRewardedAdMode)
{
	// Disabled is returned without analytics and without onFail, so a caller must look at the
	// result too. The rewarded mode skips the level, battle and throttle rules, but not the
	// purchase.
	if (_game.IsNoAdsPurchased() || (!isRewardedAdMode && IsInterstitialShowDisabled(placement)))
		return ShowAdResult::Disabled;
	_analytics.AdWatchTriggered(placement.View(), AdType::Interstitial, IsInterstitialReady());
	auto refuse = [&](ShowAdResult result) {
		if (onFail)
			onFail("", std::string(NameOf(result)));
		return result;
	};
	if (!IDevice::Current().Facts().IsOnline)
		return refuse(ShowAdResult::NoInternet);
	if (!isRewardedAdMode && IsInterstitialThrottled())
		return refuse(ShowAdResult::Throttled);
	if (IsInterstitialNoFillEnabled)
		return refuse(ShowAdResult::NotReady);
	// The mixer picks the kind by how many ads have appeared in this run. Without it, the caller
	// gets the kind it asked for.
	if (!_configuration.IsAdMixerEnabled() || _configuration.GetMixerAdType(_shown) == AdType::Interstitial)
		return ShowInterstitial(std::move(onClose), std::move(onFail), placement);

	// A player who leaves a rewarded ad in its middle has closed it all the same.
	const auto answer = std::make_shared<AdAction>(std::move(onClose));
	// All copies of this function share one answer, which is emptied before it is called. An ad
	// that tells both of its reward and of its closing therefore answers the caller once.
	auto closeOnce = [answer](const std::string& adUnitId) {
		if (const AdAction close = std::exchange(*answer, nullptr))
			close(adUnitId);
	};
	return ShowRewarded(closeOnce, [closeOnce] { closeOnce(""); }, std::move(onFail), RewardedPlacementName(placement.View()));
}

bool AdsService::IsInterstitialShowDisabled(const InterstitialPlacementName& placement) const
{
	const InterstitialAvailabilityConfig& usual = _configuration.InterstitialAvailability();
	// An override replaces both the level and the battle rule of the usual settings, not just one
	// of them.
	const auto* special = FindFirst(usual.PlacementOverrides, &PlacementOverrideConfig::PlacementName, placement);
	const int level = special ? special->CampaignLevelRequired : usual.CampaignLevelRequired;
	const bool isShownInBattle = special ? special->ShowInBattle : usual.ShowInBattle;
	// With level 5 required, level 4 is refused and level 5 passes, unless a battle is on that the
	// placement may not interrupt.
	return _campaign.CurrentLevel() < level || (_players.IsInBattle().Value() && !isShownInBattle);
}

// The last second still counts as waiting: after an ad at 100 with a delay of 60, interstitials
// are held back up to and including 160.
bool AdsService::IsInterstitialThrottled() const { return Now() <= _lastAd + InterstitialDelaySeconds(); }

void AdsService::ThrottleInterstitial(ThrottleReason reason)
{
	if (reason == ThrottleReason::ThrottleByRewardedScreen)
		return;
	_lastAd = Now();
	// Shifts the mark so that the wait from now equals the game-loaded delay. At 200, with delays
	// of 30 for loading and 120 usually, _lastAd becomes 110, and 110 + 120 ends the wait at 230.
	if (_configuration.IsThrottlingStartsWhenGameLoaded())
		_lastAd += _configuration.InterstitialDelaySecondsByGameLoaded() - InterstitialDelaySeconds();
}

ShowAdResult AdsService::TryShowRewarded(
	AdAction onComplete, std::function<void()> onClose, AdFailure onFail, const RewardedPlacementName& placement)
{
	if (!_configuration.IsAdMixerEnabled() || _configuration.GetMixerAdType(_shown) == AdType::Rewarded)
		return ShowRewarded(std::move(onComplete), std::move(onClose), std::move(onFail), placement);
	// An interstitial has no reward step, so its closing stands for both answers, the reward
	// first.
	return ShowInterstitial(
		[onComplete, onClose](const std::string& adUnitId) {
			if (onComplete)
				onComplete(adUnitId);
			if (onClose)
				onClose();
		},
		std::move(onFail), InterstitialPlacementName(placement.View()));
}

// --- Showing an ad

ShowAdResult AdsService::ShowInterstitial(AdAction onClose, AdFailure onFail, const InterstitialPlacementName& placement)
{
	return _provider.Interstitial.Show(placement.View(),
		{.OnShow =
				[this, placement](const std::string&) {
					BeginAd();
					OnInterstitialShown.Tell();
					_stats.WriteLastInterstitialShowTime(placement);
				},
			.OnClose =
				[this, placement, onClose](const std::string& adUnitId) {
					// Counted and ended before the caller's answer, so that an ad asked for in
					// onClose meets the new _lastAd and its own BeginAd isn't undone by this
					// EndAd.
					CountInterstitial(placement);
					if (onClose)
						onClose(adUnitId);
					OnInterstitialCompleted.Tell();
				},
			.OnFail = BeginPause(std::move(onFail))});
}

ShowAdResult AdsService::ShowMREC(
	AdAction onShow, AdAction onClose, AdFailure onFail, const InterstitialPlacementName& placement)
{
	// The rectangle calls OnShow before Show returns, so BeginAd sets _lastAd at once and no
	// BeginPause is needed. In the stats it goes as an interstitial.
	return _provider.Rectangle.Show(placement.View(),
		{.OnShow =
				[this, placement, onShow](const std::string& adUnitId) {
					BeginAd();
					_stats.WriteLastInterstitialShowTime(placement);
					if (onShow)
						onShow(adUnitId);
					OnMRECShown.Tell();
				},
			.OnClose =
				[this, placement, onClose](const std::string& adUnitId) {
					CountInterstitial(placement);
					if (onClose)
						onClose(adUnitId);
					OnMRECCompleted.Tell();
				},
			.OnFail = std::move(onFail)});
}

ShowAdResult AdsService::ShowRewarded(
	AdAction onComplete, std::function<void()> onClose, AdFailure onFail, const RewardedPlacementName& placement)
{
	return _provider.Rewarded.Show(placement.View(),
		{.OnShow =
				[this](const std::string&) {
					BeginAd();
					OnRewardedShown.Tell();
				},
			.OnComplete =
				[this, onComplete](const std::string& adUnitId) {
					// The reward counts the ad, but the music waits for OnClose. An ad left early
					// is thus ended without being counted.
					_stats.WatchRewardedAd();
					// Compared for equality, so that the eleventh ad doesn't send the event again.
					if (_stats.RewardedAdWatchedCount() == 10 && _game.TimeSinceGameCreated() <= Duration::FromDays(1))
						_analytics.Watched10RewardedAdsInFirstDay();
					CountAd();
					if (onComplete)
						onComplete(adUnitId);
					OnRewardedCompleted.Tell();
				},
			.OnClose =
				[this, onClose](const std::string&) {
					EndAd();
					if (onClose)
						onClose();
				},
			.OnFail = BeginPause(std::move(onFail))});
}

// An ad takes a while to cover the screen. Nobody else asks for one meanwhile, unless it fails.
AdFailure AdsService::BeginPause(AdFailure onFail)
{
	const double now = Now();
	// If _lastAd was 40 and the request comes at 100, it becomes 100, and a failure puts 40 back,
	// so a failed ad costs no new wait. Once BeginAd has moved it to 103, a late failure leaves it
	// alone.
	return [this, now, before = std::exchange(_lastAd, now), onFail = std::move(onFail)](
			   const std::string& adUnitId, const std::string& reason) {
		if (_lastAd == now) // or else another ad was shown meanwhile
			_lastAd = before;
		if (onFail)
			onFail(adUnitId, reason);
	};
}

// --- While an ad shows

void AdsService::BeginAd()
{
	// Read before muting, so that EndAd restores what the player had.
	_wasMusicEnabled = _music.Enabled();
	_music.SetIsMuted(true);
	_lastAd = Now();
	++_shown;
}

// If the music was off before, it stays off.
void AdsService::EndAd()
{
	if (_wasMusicEnabled)
		_music.SetIsMuted(false);
	_lastAd = Now();
}

void AdsService::CountInterstitial(const InterstitialPlacementName& placement)
{
	// Recorded first, since the count below is meant to include this showing.
	_stats.WatchInterstitialAd(placement);
	if (placement == InterstitialPlacementName::Inactive && _stats.TryGetInterstitialShowCount(placement) == 3
		&& _game.TimeSinceGameCreated() <= Duration::FromHours(72))
		_analytics.PlayerHasBeenInactive3TimesIn72Hours();
	EndAd();
	CountAd();
}

void AdsService::CountAd()
{
	_stats.WatchAd();
	if (_stats.AdWatchedCount() == _configuration.AdWatchedNumberToTriggerAdsWatchedOptimization())
		_analytics.AdsWatchedOptimization();
}

} // namespace rooftop
