#pragma once

#include "base/DateTime.h"
#include "base/Describe.h"

namespace rooftop {

struct SupporterGiftState
{
	int CurrentRewardCount = 0;
	DateTime SupporterGiftAvailableTime;

	DESCRIBED(SupporterGiftState)
};

} // namespace rooftop
