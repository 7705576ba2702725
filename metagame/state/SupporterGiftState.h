/*
 * Pairs a count of rewards with the time when the gift is available.
 */
#pragma once

#include "base/records/Describe.h"
#include "base/time/DateTime.h"

namespace rooftop {

struct SupporterGiftState
{
	int CurrentRewardCount = 0;
	DateTime SupporterGiftAvailableTime;

	DESCRIBED(SupporterGiftState)
};

} // namespace rooftop
