#pragma once

#include "base/ids/OfferId.h"
#include "base/records/Describe.h"
#include "metagame/state/LogEntry.h"

namespace rooftop {

struct PromoNoAdsState
{
	Map<OfferId, LogEntry> ShowLog = Empty; // counts the shows of one day

	DESCRIBED(PromoNoAdsState)
};

} // namespace rooftop
