/*
 * Brings up the mediation service and gives each of its three kinds of ad a unit to work with.
 * Initialize chooses the units, waits for the service under the watchdog's eye, and only then
 * calls Begin on each ad. Until that happens they have no unit and refuse to show.
 */
#include "game/ads/showing/MediationAdsProvider.h"

#include "engine/phone/IAdsMediation.h"
#include "game/ads/IANRWatchDogService.h"
#include "metagame/config/ads/AdType.h"
#include "metagame/config/ads/IAppLovinAdConfiguration.h"
#include "metagame/config/features/GameFeaturesConfig.h"
#include "metagame/config/features/IGameFeaturesConfiguration.h"
#include "studio/phone/AndroidDevice.h"

namespace rooftop {

// The ads subscribe to the mediation service here, so it must exist before this object does.
MediationAdsProvider::MediationAdsProvider(const AdRevenueReporter& revenue,
	const IAppLovinAdConfiguration& configuration, const IGameFeaturesConfiguration& features, IANRWatchDogService& watchdog)
	: Interstitial(IAdsMediation::Current().Interstitials(), AdType::Interstitial, watchdog, revenue),
	  Rewarded(IAdsMediation::Current().RewardedAds(), AdType::Rewarded, watchdog, revenue),
	  Rectangle(IAdsMediation::Current().Rectangles(), revenue), _configuration(configuration), _features(features),
	  _watchdog(watchdog)
{
}

Flow<bool> MediationAdsProvider::Initialize()
{
	IAdsMediation& mediation = IAdsMediation::Current();
	// A repeated call ends here, so the ads aren't begun twice.
	if (mediation.IsInitialized())
		co_return true;
	const std::string interstitial =
		ChooseUnit(_configuration.InterstitialAdUnitId(), _configuration.InterstitialSelectiveInitAdUnitId());
	const std::string rewarded = ChooseUnit(_configuration.RewardedAdUnitId(), _configuration.RewardedSelectiveInitAdUnitId());
	const std::string rectangle(_configuration.MRECAdUnitId());
	_watchdog.Start("InitAd");
	const AdsMediationSettings settings{.SdkKey = std::string(_configuration.SdkKey()),
		.IsVerboseLogging = _configuration.IsVerboseLogging(),
		.AdUnits = {interstitial, rewarded, rectangle}};
	const bool isInitialized = co_await mediation.Initialize(settings);
	// Stopped before the result is looked at, so that a failed try doesn't leave the watchdog
	// running until the next.
	_watchdog.Stop();
	if (!isInitialized)
		co_return false;
	Interstitial.Begin(interstitial);
	Rewarded.Begin(rewarded);
	Rectangle.Begin(rectangle);
	mediation.SetDataProcessing({"LDU"}, 0, 0); // as little as the players' rights ask for
	co_return true;
}

bool MediationAdsProvider::IsInitialized() const { return IAdsMediation::Current().IsInitialized(); }

std::string MediationAdsProvider::ChooseUnit(std::string_view usual, std::string_view forWeakPhones) const
{
	const int memory = AndroidDevice::GetDeviceTotalMemoryMb();
	// A memory of 0 or less doesn't count as weak. With a threshold of 3000, phones from 1 to 3000
	// MB do. They still get the usual unit if the feature is off or the other unit is empty.
	const bool isWeak = memory >= 1 && memory <= _configuration.SelectiveInitRamThresholdInMb();
	const bool hasOthers = _features.Get().IsAppLovinSelectiveInitEnabled && !forWeakPhones.empty();
	return std::string(isWeak && hasOthers ? forWeakPhones : usual);
}

} // namespace rooftop
