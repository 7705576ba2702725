/*
 * Decides from the number of watched interstitials and the log of showings whether an offer is
 * due.
 */
#include "metagame/rules/promotions/OfferAfterAds.h"

#include "base/maths/Saturate.h"
#include "metagame/rules/game/IDateTimeProvider.h"
#include "metagame/rules/player/IInternalStatsProvider.h"
#include "metagame/state/LogEntry.h"

#include <utility>

namespace rooftop {

bool OfferAfterAds::IsDue(int interstitialStep, int dailyShowCount, const LogEntry* log)
{
	const int count = _stats.InterstitialAdWatchedCount();
	// The count is noted before any other check, so a second question at the same count is refused
	// whatever the first answer was. With step 3, the counts 3 and 6 can be due, once each.
	if (std::exchange(_lastInterstitialCount, count) == count)
		return false;
	// The zero test must come before the remainder, which would otherwise divide by zero.
	if (count < 1 || interstitialStep == 0 || count % interstitialStep != 0)
		return false;
	const int shown = log ? ShownToday(*log) : 0;
	// The first showing of a day is allowed even if the daily count is 0.
	return shown == 0 || shown < dailyShowCount;
}

// With the clock set back it is still the same day.
bool OfferAfterAds::IsOfToday(const LogEntry& log) const { return log.LastTimestamp.Date() >= _clock.UtcNow().Date(); }

// An entry from an earlier day counts as 0, so the new one starts at 1.
void OfferAfterAds::Count(LogEntry& log) const { log = {SaturatedAdd(ShownToday(log), 1), _clock.UtcNow()}; }

int OfferAfterAds::ShownToday(const LogEntry& log) const { return IsOfToday(log) ? log.Count : 0; }

} // namespace rooftop
