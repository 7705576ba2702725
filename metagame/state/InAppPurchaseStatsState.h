#pragma once

#include "base/records/Describe.h"

namespace rooftop {

struct InAppPurchaseStatsState
{
	int Count = 0;
	double TotalUSD = 0;
	List<Text> DeliveredPayments; // that the store still lists, since it hasn't heard of their delivery; mostly absent

	DESCRIBED(InAppPurchaseStatsState)
};

} // namespace rooftop
