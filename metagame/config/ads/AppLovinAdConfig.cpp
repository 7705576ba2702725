/*
 * Lists the fields that describe AppLovinAdConfig, including the units for devices with little
 * memory.
 */
#include "metagame/config/ads/AppLovinAdConfig.h"

namespace rooftop {

DESCRIBE(AppLovinAdConfig, SdkKey, InterstitialAdUnitId, RewardedAdUnitId, InterstitialSelectiveInitAdUnitId,
	RewardedSelectiveInitAdUnitId, MRECAdUnitId, SelectiveInitRamThresholdInMb, IsVerboseLogging)

} // namespace rooftop
