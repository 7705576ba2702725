/*
 * Does the arithmetic of durations with saturation, so that a result out of range becomes the
 * nearest limit, and converts them to text and back. Both directions treat the days apart from the
 * rest of the day.
 */
#include "base/time/Duration.h"

#include "base/maths/Saturate.h"
#include "base/records/TextWord.h"
#include "base/time/TimeText.h"

#include <cmath>

namespace rooftop {

Duration Duration::FromUnits(double count, std::int64_t ticks)
{
	return Duration(SaturatedCast<std::int64_t>(std::round(count * static_cast<double>(ticks))));
}

Duration Duration::operator+(Duration other) const
{
	return Duration(SaturatedAdd(_ticks, other._ticks));
}

Duration Duration::operator-(Duration other) const
{
	return Duration(SaturatedSubtract(_ticks, other._ticks));
}

std::string Duration::ToString() const
{
	std::string text = _ticks < 0 ? "-" : "";
	std::int64_t days = std::abs(_ticks / TicksADay);
	std::int64_t rest = std::abs(_ticks % TicksADay); // the lowest duration has no opposite, its parts have
	if (days > 0)
		text += std::to_string(days) + ".";
	AppendTimeOfDay(text, rest);
	if (rest % TicksASecond != 0)
	{
		text += '.';
		AppendDigits(text, rest % TicksASecond, 7);
	}
	return text;
}

Duration Duration::Parse(std::string_view text)
{
	TimeReader reader(text);
	std::int64_t sign = reader.Skip('-') ? -1 : 1;
	std::int64_t days = 0;
	// The first number is days or hours, which the letter behind it tells: "1.02:03:04" has 1 day
	// and 2 hours, "02:03:04" just hours.
	int digits = reader.CountDigits();
	int first = reader.Digits(digits);
	int hours = first;
	if (reader.Skip('.'))
	{
		days = first;
		digits = 2;
		hours = reader.Digits(2);
	}
	if (digits != 2 || hours >= 24)
		reader.Refuse();
	reader.Expect(':');
	std::int64_t ticks = hours * TicksAnHour + reader.DigitsBelow(60) * TicksAMinute;
	reader.Expect(':');
	ticks += reader.DigitsBelow(60) * TicksASecond;
	ticks += reader.Fraction();
	reader.ExpectEnd();
	// The sign goes to each part before they are added, so the lowest duration is reached, though
	// it has no positive opposite.
	return Duration(SaturatedAdd(SaturatedMultiply(days, sign * TicksADay), sign * ticks));
}

constinit const Description ValueDescription<Duration>::Info = DescribeTextWord<Duration>("duration");

} // namespace rooftop
