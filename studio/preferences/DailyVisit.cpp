/*
 * Counts visits in the encrypted preferences. The first request for `Visit` in a run compares the
 * saved last visit with the clock, updates the counters and keeps the resulting day type. The
 * getters for the counters and for the days since the first launch ask for it first, so they
 * include the present run; the setters and the plain date getters don't.
 */
#include "studio/preferences/DailyVisit.h"

#include "base/Context.h"
#include "base/maths/Saturate.h"
#include "engine/preferences/Preferences.h"

namespace rooftop {

namespace {

constexpr std::string_view FirstVisitKey = "firstVisit";
constexpr std::string_view LastVisitKey = "lastVisit";
constexpr std::string_view NumberDaysVisitedKey = "numberDaysVisited";
constexpr std::string_view NumberDaysVisitedInARowKey = "numberDaysVisitedInARow";

PreferenceEntries& Saved() { return Preferences::Current().Encrypted; }

// Counted once a run.
struct Visit
{
	DayType Type = CountDay();

	static DayType CountDay();
};

DayType Visit::CountDay()
{
	PreferenceEntries& saved = Saved();
	// Must be asked before the last visit is written below, or no visit would seem the first.
	const bool isFirst = !saved.Has(LastVisitKey);
	const DateTime now = DateTime::Now();
	const int days = (now - saved.GetDateTime(LastVisitKey, now)).Days();
	// Written in every run, so the gap starts anew each time: two runs 20 hours apart each give 0
	// days.
	saved.SetDateTime(LastVisitKey, now);
	if (isFirst)
	{
		saved.SetInt(NumberDaysVisitedKey, 1);
		saved.SetInt(NumberDaysVisitedInARowKey, 0);
		return DayType::Default;
	}
	// A clock that was set back also ends here, and no counter changes.
	if (days < 1)
		return DayType::Default;

	saved.SetInt(NumberDaysVisitedKey, SaturatedAdd(saved.GetInt(NumberDaysVisitedKey), 1));
	// From the first visit's 0, gaps of one day give 1, 2, 3; a gap of 3 days then sets 1.
	const int daysInARow = days == 1 ? SaturatedAdd(saved.GetInt(NumberDaysVisitedInARowKey, 1), 1) : 1;
	saved.SetInt(NumberDaysVisitedInARowKey, daysInARow);
	return days == 1 ? DayType::DayInARow : DayType::DaiInARowFail;
}

} // namespace

void DailyVisit::SessionStarted()
{
	if (Preferences::Current().IsFirstRun())
		SetFirstVisitDate(DateTime::Now());
	CurrentDayType();
}

DayType DailyVisit::CurrentDayType() { return Context::Current().Get<Visit>().Type; }

int DailyVisit::NumberDaysVisited()
{
	CurrentDayType();
	return Saved().GetInt(NumberDaysVisitedKey);
}

void DailyVisit::SetNumberDaysVisited(int count) { Saved().SetInt(NumberDaysVisitedKey, count); }

int DailyVisit::NumberDaysVisitedInARow()
{
	CurrentDayType();
	return Saved().GetInt(NumberDaysVisitedInARowKey, 1);
}

void DailyVisit::SetNumberDaysVisitedInARow(int count) { Saved().SetInt(NumberDaysVisitedInARowKey, count); }

int DailyVisit::NumberDaysSinceTheFirstLaunch()
{
	CurrentDayType();
	// The last visit is the count made in this run, so time that passes later in the run adds
	// nothing.
	return (LastVisitDate() - FirstVisitDate()).Days();
}

DateTime DailyVisit::FirstVisitDate() { return Saved().GetDateTime(FirstVisitKey, DateTime::Now()); }

void DailyVisit::SetFirstVisitDate(DateTime date) { Saved().SetDateTime(FirstVisitKey, date); }

DateTime DailyVisit::LastVisitDate() { return Saved().GetDateTime(LastVisitKey, DateTime::Now()); }

// Set before the run's visit is counted, this date is what the gap is measured from.
void DailyVisit::SetLastVisitDate(DateTime date) { Saved().SetDateTime(LastVisitKey, date); }

} // namespace rooftop
