#pragma once

#include "base/ids/InterstitialPlacementName.h"
#include "game/ads/IInterstitials.h"
#include "game/interactions/ITriggerableAction.h"

namespace rooftop {

class IAdConfiguration;
class IAdsService;
class IDateTimeProvider;
class IGameService;
class IInternalStatsProvider;

// `ShowInterstitial<InterstitialPlacementName::AfterLevel>`
template<const InterstitialPlacementName& Placement>
Flow<> ShowInterstitial(IInterstitials& interstitials)
{
	return interstitials.Show(Placement);
}

// A player who has played for a while sees an ad at the start, as soon as one is ready.
Flow<> ShowInterstitialOnStart(IInterstitials& interstitials, IAdsService& ads, IGameService& game,
	IAdConfiguration& configuration, IDateTimeProvider& dates, IInternalStatsProvider& stats);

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
