#pragma once

#include "base/records/Describe.h"

namespace rooftop {

struct InAppPurchaseStatsState
{
	int Count = 0;
	double TotalUSD = 0;

	DESCRIBED(InAppPurchaseStatsState)
};

} // namespace rooftop
