/*
 * Tests how visits on later days are counted across restarts, by moving the clock and starting a
 * new session in each case.
 */
#include "studio/preferences/DailyVisit.h"

#include "tests/studio/RunsFixture.h"

namespace rooftop {

using DailyVisitTest = RunsFixture;

TEST_F(DailyVisitTest, CountsDaysFromRunToRun)
{
	DailyVisit::SessionStarted();
	const DateTime firstVisit = Now;
	EXPECT_EQ(DailyVisit::CurrentDayType(), DayType::Default);
	EXPECT_EQ(DailyVisit::NumberDaysVisited(), 1);
	EXPECT_EQ(DailyVisit::NumberDaysVisitedInARow(), 0);

	struct Case
	{
		// Counted from the previous case, not from the first visit; a clock set back moves the
		// last visit back too.
		double HoursLater;
		DayType Type;
		int Days;
		int DaysInARow;
	};
	for (auto [hours, type, days, daysInARow] : {
		Case{0, DayType::Default, 1, 0}, // started again at once
		Case{30, DayType::DayInARow, 2, 1},
		Case{5, DayType::Default, 2, 1},
		Case{24, DayType::DayInARow, 3, 2},
		Case{72, DayType::DaiInARowFail, 4, 1},
		Case{-48, DayType::Default, 4, 1}, // the clock was set back
		Case{47.9, DayType::DayInARow, 5, 2}})
	{
		Restart(Duration::FromHours(hours));
		DailyVisit::SessionStarted();
		EXPECT_EQ(DailyVisit::CurrentDayType(), type) << hours;
		EXPECT_EQ(DailyVisit::NumberDaysVisited(), days) << hours;
		EXPECT_EQ(DailyVisit::NumberDaysVisitedInARow(), daysInARow) << hours;
		EXPECT_EQ(DailyVisit::LastVisitDate(), Now) << hours;

		// The clock is moved back afterwards, or the next case would start a day late.
		SetNow(Now + Duration::FromDays(1));
		EXPECT_EQ(DailyVisit::CurrentDayType(), type) << "a run has one type";
		SetNow(Now - Duration::FromDays(1));
	}
	EXPECT_EQ(DailyVisit::FirstVisitDate(), firstVisit);
	// The cases add up to 130.9 hours, which is five whole days.
	EXPECT_EQ(DailyVisit::NumberDaysSinceTheFirstLaunch(), 5);
}

} // namespace rooftop
