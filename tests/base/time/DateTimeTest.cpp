/*
 * Checks moments and durations, both counted in ticks of 100 nanoseconds, through their texts,
 * arithmetic and time zones. Tests that depend on the zone fix it first, either as an offset on
 * the WallClock or through the TZ variable of the system. Each of them opens a Context before it
 * touches the clock.
 */
#include "base/time/DateTime.h"

#include "base/Context.h"
#include "base/Errors.h"
#include "base/records/Describe.h"
#include "base/time/WallClock.h"

using namespace rooftop;

TEST(DateTime, TextsReadBackAsWritten)
{
	Context context;
	WallClock::Current().SetOffset(Duration::FromHours(-3.5));
	struct Case { const char* Text; DateTimeKind Kind; int Hour; };
	// The local times at both ends must keep their clock reading: 23:59:59 at -03:30 on the last
	// day would already be the year 10000 in universal time.
	for (Case c : std::initializer_list<Case>{
		{"0001-01-01T00:00:00", DateTimeKind::Unspecified, 0},
		{"9999-12-31T23:59:59.9999999", DateTimeKind::Unspecified, 23},
		{"2024-02-29T10:00:00Z", DateTimeKind::Universal, 10},
		{"2024-02-29T10:00:00.25Z", DateTimeKind::Universal, 10},
		{"2024-02-29T10:00:00.0000001-03:30", DateTimeKind::Local, 10},
		{"0001-01-01T00:00:00-03:30", DateTimeKind::Local, 0},
		{"9999-12-31T23:59:59-03:30", DateTimeKind::Local, 23}})
	{
		DateTime time = DateTime::Parse(c.Text);
		EXPECT_EQ(time.ToString(), c.Text);
		EXPECT_EQ(time.Kind(), c.Kind) << c.Text;
		EXPECT_EQ(time.Hour(), c.Hour) << c.Text;
	}
	// Midnight at +02:00 is 22:00 universal on the day before, and 18:30 at the offset set above.
	EXPECT_EQ(DateTime::Parse("2024-01-01T00:00:00+02:00").ToString(), "2023-12-31T18:30:00-03:30");
	EXPECT_EQ(DateTime().ToString(), "0001-01-01T00:00:00");
}

TEST(DateTime, WrongTextsAreRefused)
{
	// The list holds days that do not exist, such as 29 February 2023, parts with missing digits,
	// and a fraction of eight digits where seven are the limit.
	for (const char* text : {"", "today", "2024-02-30T00:00:00", "2023-02-29T00:00:00", "0000-01-01T00:00:00",
		"2024-01-01", "2024-01-01 00:00:00", "2024-1-1T00:00:00", "2024-01-01T24:00:00", "2024-01-01T00:60:00",
		"2024-01-01T00:00:00.", "2024-01-01T00:00:00.12345678", "2024-01-01T00:00:00z", "2024-01-01T00:00:00Z ",
		"2024-01-01T00:00:00+2:00", "2024-01-01T00:00:00+02", "-024-01-01T00:00:00"})
		EXPECT_THROW(DateTime::Parse(text), FormatException) << text;
	for (const char* text : {"", "1", "00:00", "0:00:00", "24:00:00", "00:60:00", "00:00:00.", "1.0:00:00",
		"--00:00:00", "9999999999.00:00:00", "00:00:00.12345678", "00:00:00 "})
		EXPECT_THROW(Duration::Parse(text), FormatException) << text;
}

TEST(DateTime, CalendarAndArithmetic)
{
	DateTime time(2024, 2, 28, 23, 30, 5, DateTimeKind::Universal);
	DateTime later = time + Duration::FromHours(1);
	EXPECT_EQ(later, DateTime(2024, 2, 29, 0, 30, 5));
	EXPECT_EQ(later.Kind(), DateTimeKind::Universal);
	EXPECT_EQ(later.Date(), DateTime(2024, 2, 29));
	EXPECT_EQ(later.Year() * 10000 + later.Month() * 100 + later.Day(), 20240229);
	EXPECT_EQ((later - time).TotalMinutes(), 60);
	EXPECT_GT(time, DateTime());
	EXPECT_EQ(DateTime(1970, 1, 1).Ticks(), 621'355'968'000'000'000);
	EXPECT_THROW(DateTime(2023, 2, 29), ArgumentOutOfRangeException);

	// So many days exceed 64 bits of ticks, so the duration stops at its limit. Sums stop as well,
	// at the year 9999 or at the very first moment, instead of wrapping round.
	Duration endless = Duration::FromDays(1e12);
	EXPECT_EQ((time + endless).Year(), 9999);
	EXPECT_EQ(time - endless, DateTime());
	EXPECT_LT(-endless, Duration());
	EXPECT_EQ(endless + endless, endless);
}

TEST(DateTime, TheDevicesZoneMovesTheClockNotTheMoment)
{
	Context context;
	WallClock::Current().SetUtcNow(DateTime(2024, 1, 1, 23, 0, 0, DateTimeKind::Universal));
	WallClock::Current().SetOffset(Duration::FromHours(2));
	EXPECT_EQ(DateTime::Now().ToString(), "2024-01-02T01:00:00+02:00");
	EXPECT_EQ(DateTime::Now().ToUniversal(), DateTime::UtcNow());
	EXPECT_EQ(DateTime::Now().ToLocal(), DateTime::Now());
}

TEST(DateTime, FollowsTheSystemsSummerTime)
{
	Context context;
	// The zone is one hour ahead of universal time, two in summer, and changes on the last Sundays
	// of March and October. The C library takes up the new value with tzset.
	setenv("TZ", "CET-1CEST,M3.5.0,M10.5.0/3", 1);
	tzset();
	// The first two moments lie on either side of the spring change. On 27 October the clock shows
	// 02:00 twice, and 01:00 universal, the second of the two, must come back as itself.
	for (DateTime universal : {DateTime(2024, 3, 31, 0, 59, 59, DateTimeKind::Universal),
		DateTime(2024, 3, 31, 1, 0, 0, DateTimeKind::Universal), DateTime(2024, 7, 1, DateTimeKind::Universal),
		DateTime(2024, 10, 27, 1, 0, 0, DateTimeKind::Universal), DateTime(2024, 12, 1, DateTimeKind::Universal)})
		EXPECT_EQ(universal.ToLocal().ToUniversal(), universal) << universal.ToString();
	EXPECT_EQ(DateTime::Parse("2024-07-01T12:00:00Z").ToLocal().ToString(), "2024-07-01T14:00:00+02:00");
	// The variable holds for the whole process, so it is removed before other tests run.
	unsetenv("TZ");
	tzset();
}

TEST(Duration, TextsReadBackAsWritten)
{
	struct Case { const char* Text; std::int64_t Ticks; };
	// A fraction is written with all seven digits, though a shorter one can be read. The second
	// case on the third line is 93,784.5 seconds, and the last two are the limits of 64 bits.
	for (Case c : std::initializer_list<Case>{
		{"00:00:00", 0}, {"00:00:01", 10'000'000}, {"-00:00:00.0000001", -1},
		{"1.02:03:04.5000000", 937'845'000'000}, {"36500.00:00:00", 36'500 * Duration::TicksADay},
		{"10675199.02:48:05.4775807", INT64_MAX}, {"-10675199.02:48:05.4775808", INT64_MIN}})
	{
		EXPECT_EQ(Duration::FromTicks(c.Ticks).ToString(), c.Text);
		EXPECT_EQ(Duration::Parse(c.Text).Ticks(), c.Ticks) << c.Text;
	}
	EXPECT_EQ(Duration::Parse("00:00:00.5").TotalMilliseconds(), 500);
}

TEST(Duration, PartsAreThoseOfAClock)
{
	// This makes 1 day, 2 hours, 30 minutes and 7 seconds: Hours gives the 2 of the clock, while
	// TotalHours gives the full 26.
	Duration duration = Duration::FromHours(26.5) + Duration::FromSeconds(7);
	EXPECT_EQ(duration.Days(), 1);
	EXPECT_EQ(duration.Hours(), 2);
	EXPECT_EQ(duration.Minutes(), 30);
	EXPECT_EQ(duration.Seconds(), 7);
	EXPECT_EQ(static_cast<int>(duration.TotalHours()), 26);
	EXPECT_EQ((-duration).Absolute(), duration);
}

TEST(DateTime, StandsInDocumentsAsOneWord)
{
	DateTime time(2024, 5, 6, DateTimeKind::Universal);
	const Description& description = *DescriptionOf<DateTime>();
	std::string text;
	EXPECT_TRUE(description.Word->Write(&time, text));
	DateTime read;
	description.Word->Read(&read, text);
	EXPECT_EQ(read, time);
	description.Reset(&read);
	EXPECT_EQ(read, DateTime());
	// The kind has to share the 64 bits with the ticks.
	EXPECT_EQ(sizeof(DateTime), 8u);
}
