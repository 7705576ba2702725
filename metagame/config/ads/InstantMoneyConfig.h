#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// Cash for watching an ad, offered from time to time while the player roams.
struct InstantMoneyConfig
{
	bool IsEnabled = false;
	int CashReward = 0;
	float CollectRewardTime = 0; // seconds until it is gone
	float MinCooldownTime = 0;   // seconds until it comes again, drawn between these two
	float MaxCooldownTime = 0;
	float PixelPositionOffsetX = 0;
	float PixelPositionOffsetY = 0;
	float Scale = 0;
	bool ShowPaidWatchSprite = false;

	DESCRIBED(InstantMoneyConfig)
};

} // namespace rooftop
