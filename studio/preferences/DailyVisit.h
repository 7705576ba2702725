#pragma once

#include "base/records/Describe.h"
#include "base/time/DateTime.h"

namespace rooftop {

enum class DayType
{
	None,
	Default,
	DayInARow,
	DaiInARowFail,
};
ENUM(DayType, None, Default, DayInARow, DaiInARowFail)

// On how many days the player came back, in all and in a row. Days are spans of 24 hours since the start of the
// run before, by the device's clock. The first question of a run counts its visit.
class DailyVisit
{
public:
	// Notes the first visit if this is the first run since the installation.
	static void SessionStarted();

	static DayType CurrentDayType();

	static int NumberDaysVisited();
	static void SetNumberDaysVisited(int count);
	static int NumberDaysVisitedInARow();
	static void SetNumberDaysVisitedInARow(int count);

	static int NumberDaysSinceTheFirstLaunch();

	// The current time if no visit was noted yet.
	static DateTime FirstVisitDate();
	static void SetFirstVisitDate(DateTime date);
	static DateTime LastVisitDate();
	static void SetLastVisitDate(DateTime date);
};

} // namespace rooftop
