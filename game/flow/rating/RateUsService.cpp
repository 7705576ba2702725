/*
 * Decides whether to ask the player for a rating and remembers that it was done. The configuration
 * picks the levels and one of two limits: once in this run, kept in a member, or once within a
 * day, kept in the preferences. TryShowRateUs sets both marks whichever limit is in force.
 */
#include "game/flow/rating/RateUsService.h"

#include "engine/preferences/Preferences.h"
#include "metagame/config/promotions/IRateUsConfiguration.h"
#include "metagame/rules/game/IDateTimeProvider.h"
#include "metagame/rules/missions/ICampaignLevelProvider.h"
#include "metagame/rules/missions/ICampaignStatsProvider.h"
#include "studio/phone/IReviewService.h"

#include <charconv>
#include <cmath>

namespace rooftop {

namespace {

constexpr const char* LastDateKey = "RateUsShowDate";

// How older clients store a date: its ticks, with this mark for universal time.
constexpr std::int64_t UniversalMark = std::int64_t(1) << 62;

} // namespace

bool RateUsService::NeedShowRateUs() const
{
	if (_stats.GetLevelInSession() <= 0 || !_configuration.ShouldShowAfterLevel(_levels.CurrentLevel()))
		return false;
	return _configuration.ShowOncePerSession() ? !_wasAsked : !WasAskedToday();
}

// A date that can't be read is long ago.
bool RateUsService::WasAskedToday() const
{
	const std::string text = Preferences::Current().Plain.GetText(LastDateKey, "0");
	std::int64_t stored = 0;
	// On text that is no number, from_chars leaves the zero as it is.
	std::from_chars(text.data(), text.data() + text.size(), stored);
	const Duration since = Duration::FromTicks(_clock.UtcNow().Ticks() - (stored & (UniversalMark - 1)));
	// This is a span of 24 hours and not a calendar day: asked at 23:00, he still counts as asked
	// at 01:00. The absolute value makes a date far in the future, left by a clock set back, count
	// as not asked.
	return std::abs(since.TotalDays()) < 1;
}

bool RateUsService::DoNotBlockAds() const { return _configuration.DoNotBlockAds(); }

void RateUsService::TryShowRateUs()
{
	if (!NeedShowRateUs())
		return;
	// Marked before the request, so it counts as asked whatever comes of it.
	_wasAsked = true;
	Preferences::Current().Plain.SetText(LastDateKey, std::to_string(_clock.UtcNow().Ticks() | UniversalMark));
	_reviews.Request({});
}

} // namespace rooftop
