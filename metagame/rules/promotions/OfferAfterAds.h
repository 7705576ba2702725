#pragma once

namespace rooftop {

class IDateTimeProvider;
class IInternalStatsProvider;
struct LogEntry;

// When an offer may follow an interstitial: after every so many of them, and only so often a day.
class OfferAfterAds
{
public:
	OfferAfterAds(const IInternalStatsProvider& stats, const IDateTimeProvider& clock) : _stats(stats), _clock(clock) {}

	// True at most once until the next ad. The log tells how often the offer was shown on which day, if it ever was.
	bool IsDue(int interstitialStep, int dailyShowCount, const LogEntry* log);

	bool IsOfToday(const LogEntry& log) const;
	void Count(LogEntry& log) const; // notes that the offer was shown again

private:
	int ShownToday(const LogEntry& log) const;

	const IInternalStatsProvider& _stats;
	const IDateTimeProvider& _clock;
	int _lastInterstitialCount = 0; // when it was last asked
};

} // namespace rooftop
