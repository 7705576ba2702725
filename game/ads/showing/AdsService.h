/*
 * Declares the one service behind both the ads interface and its cheats. The private half falls
 * into three steps: the checks, the Show methods that build the callbacks, and the bookkeeping
 * those callbacks run.
 */
#pragma once

#include "engine/flow/Flows.h"
#include "game/ads/IAdsCheatService.h"
#include "game/ads/IAdsService.h"

#include <limits>
#include <optional>

namespace rooftop {

class IAdConfiguration;
class IAnalytics;
class ICampaignLevelProvider;
class IGameService;
class IInternalStatsProvider;
class IMusicManager;
class IPlayerProvider;
class ITriggerableActionsQueueController;
class MediationAdsProvider;
struct AdAnswers;

// Decides whether an ad may be shown now, and which. The music rests meanwhile, and what was watched is counted.
class AdsService final : public IAdsService, public IAdsCheatService
{
public:
	// Everything is held by reference and must outlive the service, as the ads' callbacks use it
	// long after a Show call has returned.
	AdsService(const IGameService& game, MediationAdsProvider& provider, IInternalStatsProvider& stats,
		const IAdConfiguration& configuration, const ICampaignLevelProvider& campaign, IMusicManager& music,
		const IPlayerProvider& players, ITriggerableActionsQueueController& actions, IAnalytics& analytics)
		: _game(game), _provider(provider), _stats(stats), _configuration(configuration), _campaign(campaign), _music(music),
		  _players(players), _actions(actions), _analytics(analytics) {}

	void Initialize() override;
	bool IsInitialized() const override;

	int InterstitialDelaySeconds() const override;
	bool IsRewardedReady() const override;
	bool IsInterstitialReady() const override;

	void LoadInterstitial() override;
	ShowAdResult TryShowInterstitial(AdAction onClose, AdFailure onFail, const InterstitialPlacementName& placement,
		bool isRewardedAdMode) override;
	void ClearInterstitialCallbacks() override;

	void LoadRewarded() override;
	ShowAdResult TryShowRewarded(AdAction onComplete, std::function<void()> onClose, AdFailure onFail,
		const RewardedPlacementName& placement) override;

	// ThrottleByRewardedScreen leaves the wait as it is. Other reasons start it anew.
	void ThrottleInterstitial(ThrottleReason reason) override;

	// Makes none of the purchase, level or throttle checks of TryShowInterstitial.
	ShowAdResult ShowMREC(AdAction onShow, AdAction onClose, AdFailure onFail,
		const InterstitialPlacementName& placement) override;
	void LoadMREC() override;
	void HideMREC() override;

private:
	Flow<> InitializeProvider();
	bool IsInterstitialShowDisabled(const InterstitialPlacementName& placement) const;
	bool IsInterstitialThrottled() const;

	ShowAdResult ShowInterstitial(AdAction onClose, AdFailure onFail, const InterstitialPlacementName& placement);
	ShowAdResult ShowRewarded(
		AdAction onComplete, std::function<void()> onClose, AdFailure onFail, const RewardedPlacementName& placement);

	// Moves _lastAd as soon as it is called, so call it once for each ad, just before showing it.
	AdFailure BeginPause(AdFailure onFail);
	void BeginAd();
	void EndAd();
	// Ends the ad as well, so its callers don't call EndAd themselves.
	void CountInterstitial(const InterstitialPlacementName& placement);
	void CountAd();

	const IGameService& _game;
	MediationAdsProvider& _provider;
	IInternalStatsProvider& _stats;
	const IAdConfiguration& _configuration;
	const ICampaignLevelProvider& _campaign;
	IMusicManager& _music;
	const IPlayerProvider& _players;
	ITriggerableActionsQueueController& _actions;
	IAnalytics& _analytics;

	double _lastAd = std::numeric_limits<double>::lowest(); // unscaled seconds; the first interstitial waits only if the start throttles it
	// Empty until the first question. It is mutable because a const method fills it.
	mutable std::optional<int> _interstitialDelay;
	// Written by BeginAd for the EndAd that follows.
	bool _wasMusicEnabled = false;
	// Grows when an ad appears, not when it is asked for, so a failed one doesn't use up its turn
	// in the mixer.
	int _shown = 0; // in this run
	Flows _flows;
};

} // namespace rooftop
