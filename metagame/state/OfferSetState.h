#pragma once

#include "base/ids/OfferId.h"
#include "base/records/Describe.h"
#include "metagame/core/OfferShowReason.h"
#include "metagame/state/LogEntry.h"
#include "metagame/state/TimerState.h"

namespace rooftop {

struct OfferState
{
	OfferId Id;
	Owned<TimerState> Timer = New; // how long the offer lasts
	bool IsForciblyShown = false;  // without the player asking for it

	DESCRIBED(OfferState)
};

struct OfferSetState
{
	List<Owned<OfferState>> Offers = Empty;
	Map<OfferId, LogEntry> AcceptLog = Empty;
	Map<OfferShowReason, List<OfferId>> ShowLog = Empty; // in the order of showing

	DESCRIBED(OfferSetState)
};

} // namespace rooftop
