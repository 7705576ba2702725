/*
 * Runs an endless check that asks for a new ad of each kind whenever none is ready. Initialize
 * reads the switch once, so turning monitoring on later starts nothing.
 */
#include "game/ads/showing/AdReadinessMonitoringService.h"

#include "engine/flow/Waits.h"
#include "engine/phone/IDevice.h"
#include "game/ads/IAdsService.h"
#include "metagame/config/ads/IAdConfiguration.h"
#include "studio/DevLogs.h"

namespace rooftop {

void AdReadinessMonitoringService::Initialize()
{
	if (_configuration.IsAdReadinessMonitoringEnabled())
		_flows.Start(Monitor());
}

Flow<> AdReadinessMonitoringService::Monitor()
{
	while (true)
	{
		// Offline, or before the ads service is up, the pass asks for nothing and the next one
		// looks again.
		const bool canLoad = _ads.IsInitialized() && IDevice::Current().Facts().IsOnline;
		if (canLoad && !_ads.IsInterstitialReady())
		{
			DevLogs::Log("[AdReadinessMonitoringService] Start loading Interstitial Ad.");
			_ads.LoadInterstitial();
		}
		if (canLoad && !_ads.IsRewardedReady())
		{
			DevLogs::Log("[AdReadinessMonitoringService] Start loading Rewarded Ad.");
			_ads.LoadRewarded();
		}
		co_await RealSeconds(_configuration.CheckAdLoadedIntervalSeconds());
	}
}

} // namespace rooftop
