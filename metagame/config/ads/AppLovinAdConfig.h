#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// What the ads provider is started with. A unit is a source of ads of one kind.
struct AppLovinAdConfig
{
	Text SdkKey;
	Text InterstitialAdUnitId;
	Text RewardedAdUnitId;
	Text InterstitialSelectiveInitAdUnitId; // takes the former's place on a device with little memory
	Text RewardedSelectiveInitAdUnitId;
	Text MRECAdUnitId;
	int SelectiveInitRamThresholdInMb = 0;  // up to here a device counts as one with little memory
	bool IsVerboseLogging = false;

	DESCRIBED(AppLovinAdConfig)
};

} // namespace rooftop
