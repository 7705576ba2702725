#pragma once

#include "base/ids/InterstitialPlacementName.h"
#include "game/ads/IInterstitials.h"
#include "game/interactions/ITriggerableAction.h"

namespace rooftop {

class IAdConfiguration;
class IAdsService;
class IDateTimeProvider;
class IFreePlayStatusProvider;
class IGameService;
class IInternalStatsProvider;

// `ShowInterstitial<InterstitialPlacementName::AfterLevel>`
template<const InterstitialPlacementName& Placement>
class ShowInterstitial final : public ITriggerableAction
{
public:
	explicit ShowInterstitial(IInterstitials& interstitials) : _interstitials(interstitials) {}

	Flow<> Trigger() override { return _interstitials.Show(Placement); }

private:
	IInterstitials& _interstitials;
};

// A player who has played for a while sees an ad at the start, as soon as one is ready. If he is in a talk or a chase by then,
// he sees it another time.
class ShowInterstitialOnStart final : public ITriggerableAction
{
public:
	ShowInterstitialOnStart(IInterstitials& interstitials, const IAdsService& ads, const IGameService& game,
		const IAdConfiguration& configuration, const IDateTimeProvider& clock, const IInternalStatsProvider& stats,
		const IFreePlayStatusProvider& freePlay)
		: _interstitials(interstitials), _ads(ads), _game(game), _configuration(configuration), _clock(clock), _stats(stats),
		  _freePlay(freePlay) {}

	Flow<> Trigger() override;

private:
	bool IsDue() const;

	IInterstitials& _interstitials;
	const IAdsService& _ads;
	const IGameService& _game;
	const IAdConfiguration& _configuration;
	const IDateTimeProvider& _clock;
	const IInternalStatsProvider& _stats;
	const IFreePlayStatusProvider& _freePlay;
};

class StartThrottlingWhenGameLoaded final : public ITriggerableAction
{
public:
	StartThrottlingWhenGameLoaded(const IAdConfiguration& configuration, IAdsService& ads)
		: _configuration(configuration), _ads(ads) {}

	int Priority() const override { return 10; }
	Flow<> Trigger() override;

private:
	const IAdConfiguration& _configuration;
	IAdsService& _ads;
};

} // namespace rooftop
