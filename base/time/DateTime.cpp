/*
 * Converts between a count of ticks since year 1 and calendar dates, local and universal time, and
 * texts. The constructors that take a date and FromTicks refuse what lies outside the years 1 to
 * 9999, while sums and conversions clamp their ticks first and so end at the limits. Offsets come
 * from the context's WallClock and are asked for by universal time, which makes the way from local
 * to universal the harder one.
 */
#include "base/time/DateTime.h"

#include "base/Errors.h"
#include "base/records/TextWord.h"
#include "base/time/TimeText.h"
#include "base/time/WallClock.h"

#include <chrono>

namespace rooftop {

namespace {

using namespace std::chrono;

constexpr sys_days firstDay = year(1) / 1 / 1;
// The first tick beyond year 9999. It is about 3.16e18, which fits the 62 bits that DateTime has
// for ticks.
constexpr std::int64_t endTicks = (sys_days(year(10000) / 1 / 1) - firstDay).count() * Duration::TicksADay;

year_month_day Calendar(DateTime time)
{
	return year_month_day(firstDay + days(time.Ticks() / Duration::TicksADay));
}

std::int64_t Within(std::int64_t ticks) { return std::clamp<std::int64_t>(ticks, 0, endTicks - 1); }

std::int64_t OffsetAt(std::int64_t universalTicks)
{
	// Clamped, because a local time near the limits can give a universal guess outside the years,
	// which FromTicks would refuse.
	DateTime universal = DateTime::FromTicks(Within(universalTicks), DateTimeKind::Universal);
	return WallClock::Current().OffsetAt(universal).Ticks();
}

// A local time's offset depends on its moment, which is found by the offset that holds nearby.
std::int64_t OffsetOfLocal(std::int64_t ticks)
{
	// Where the offset goes from +1:00 to +2:00 at 01:00 universal, local 01:30 first gets +2:00,
	// which leads to 23:30 of the day before, and there +1:00 holds, the right one.
	return OffsetAt(ticks - OffsetAt(ticks));
}

} // namespace

DateTime::DateTime(int year, int month, int day, DateTimeKind kind)
	: DateTime(year, month, day, 0, 0, 0, kind) {}

DateTime::DateTime(int year, int month, int day, int hour, int minute, int second, DateTimeKind kind)
{
	year_month_day date{std::chrono::year(year), std::chrono::month(month), std::chrono::day(day)};
	bool isTime = hour >= 0 && hour < 24 && minute >= 0 && minute < 60 && second >= 0 && second < 60;
	// The year is tested as an int, since std::chrono::year spans far fewer numbers; ok() refuses
	// days such as 30 February.
	if (year < 1 || year > 9999 || !date.ok() || !isTime)
		throw ArgumentOutOfRangeException("There is no such date or time of day.", "year");
	_ticks = (sys_days(date) - firstDay).count() * Duration::TicksADay + hour * Duration::TicksAnHour
		+ minute * Duration::TicksAMinute + second * Duration::TicksASecond;
	_kind = static_cast<std::uint64_t>(kind);
}

DateTime DateTime::FromTicks(std::int64_t ticks, DateTimeKind kind)
{
	if (ticks < 0 || ticks >= endTicks)
		throw ArgumentOutOfRangeException("The date must lie in the years 1 to 9999.", "ticks");
	DateTime time;
	time._ticks = ticks;
	time._kind = static_cast<std::uint64_t>(kind);
	return time;
}

DateTime DateTime::UtcNow() { return WallClock::Current().UtcNow(); }
DateTime DateTime::Now() { return UtcNow().ToLocal(); }

int DateTime::Year() const { return static_cast<int>(Calendar(*this).year()); }
int DateTime::Month() const { return static_cast<int>(static_cast<unsigned>(Calendar(*this).month())); }
int DateTime::Day() const { return static_cast<int>(static_cast<unsigned>(Calendar(*this).day())); }

DateTime DateTime::operator+(Duration duration) const
{
	// Clamped twice: Duration stops at the limits of int64 and Within at those of the years, so a
	// sum too large is the last tick of 9999.
	return FromTicks(Within((Duration::FromTicks(Ticks()) + duration).Ticks()), Kind());
}

DateTime DateTime::ToUniversal() const
{
	if (Kind() == DateTimeKind::Universal)
		return *this;
	return FromTicks(Within(Ticks() - OffsetOfLocal(Ticks())), DateTimeKind::Universal);
}

DateTime DateTime::ToLocal() const
{
	if (Kind() == DateTimeKind::Local)
		return *this;
	return FromTicks(Within(Ticks() + OffsetAt(Ticks())), DateTimeKind::Local);
}

std::string DateTime::ToString() const
{
	year_month_day date = Calendar(*this);
	std::string text;
	text.reserve(33); // the longest, so that it grows once
	AppendDigits(text, static_cast<int>(date.year()), 4);
	text += '-';
	AppendDigits(text, static_cast<unsigned>(date.month()), 2);
	text += '-';
	AppendDigits(text, static_cast<unsigned>(date.day()), 2);
	text += 'T';
	AppendTimeOfDay(text, Ticks());
	if (std::int64_t fraction = Ticks() % Duration::TicksASecond)
	{
		text += '.';
		AppendDigits(text, fraction, 7);
		// Half a second is "5000000" at first and "5" in the end. The fraction isn't 0, so a digit
		// stays behind the point.
		text.resize(text.find_last_not_of('0') + 1);
	}
	if (Kind() == DateTimeKind::Universal)
		text += 'Z';
	if (Kind() == DateTimeKind::Local)
	{
		std::int64_t minutes = OffsetOfLocal(Ticks()) / Duration::TicksAMinute;
		text += minutes < 0 ? '-' : '+';
		AppendDigits(text, std::abs(minutes) / 60, 2);
		text += ':';
		AppendDigits(text, std::abs(minutes) % 60, 2);
	}
	return text;
}

DateTime DateTime::Parse(std::string_view text)
{
	TimeReader reader(text);
	int year = reader.Digits(4);
	reader.Expect('-');
	int month = reader.Digits(2);
	reader.Expect('-');
	int day = reader.Digits(2);
	// Tested here, so that an impossible date is a FormatException and not the constructor's
	// exception. std::chrono counts year 0 as a year, hence the extra test.
	if (year == 0 || !(std::chrono::year(year) / month / day).ok())
		reader.Refuse();
	reader.Expect('T');
	int hour = reader.DigitsBelow(24);
	reader.Expect(':');
	int minute = reader.DigitsBelow(60);
	reader.Expect(':');
	int second = reader.DigitsBelow(60);
	std::int64_t ticks = DateTime(year, month, day, hour, minute, second).Ticks() + reader.Fraction();

	if (reader.Skip('Z'))
	{
		reader.ExpectEnd();
		return FromTicks(ticks, DateTimeKind::Universal);
	}
	bool isBehind = reader.Skip('-');
	if (!isBehind && !reader.Skip('+'))
	{
		reader.ExpectEnd();
		return FromTicks(ticks, DateTimeKind::Unspecified);
	}
	std::int64_t offset = reader.DigitsBelow(24) * Duration::TicksAnHour;
	reader.Expect(':');
	offset += reader.DigitsBelow(60) * Duration::TicksAMinute;
	reader.ExpectEnd();
	// Not through a universal date: the first moments of year 1 may have none.
	std::int64_t universal = isBehind ? ticks + offset : ticks - offset;
	// "2024-01-01T12:00:00-05:00" is 17:00 universal, and a device at +01:00 gets 18:00, of local
	// kind.
	return FromTicks(Within(universal + OffsetAt(universal)), DateTimeKind::Local);
}

constinit const Description ValueDescription<DateTime>::Info = DescribeTextWord<DateTime>("date");

} // namespace rooftop
