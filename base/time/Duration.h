/*
 * Holds a span of time as one signed 64-bit count of ticks, which the factories build from a unit
 * and the getters take apart or convert. Since the one number is all the state, comparing is
 * comparing ticks. Factories from double round to the nearest tick; adding, subtracting and
 * negating go through the two operators in Duration.cpp, which saturate.
 */
#pragma once

#include <compare>
#include <cstdint>
#include <string>
#include <string_view>

namespace rooftop {

// Declared here, so that users of durations needn't include the descriptions; a static member may
// have an incomplete type until it is defined.
struct Description;
template<class T> struct ValueDescription;

// A span of time, counted in ticks of 100 nanoseconds. Sums stay at the limits, about 29,000 years either
// way.
class Duration
{
public:
	static constexpr std::int64_t TicksASecond = 10'000'000;
	static constexpr std::int64_t TicksAMinute = 60 * TicksASecond;
	static constexpr std::int64_t TicksAnHour = 60 * TicksAMinute;
	static constexpr std::int64_t TicksADay = 24 * TicksAnHour;

	constexpr Duration() = default;
	static constexpr Duration FromTicks(std::int64_t ticks) { return Duration(ticks); }
	static Duration FromMilliseconds(double count) { return FromUnits(count, TicksASecond / 1000); }
	static Duration FromSeconds(double count) { return FromUnits(count, TicksASecond); }
	static Duration FromMinutes(double count) { return FromUnits(count, TicksAMinute); }
	static Duration FromHours(double count) { return FromUnits(count, TicksAnHour); }
	static Duration FromDays(double count) { return FromUnits(count, TicksADay); }

	// The parts that a clock shows: 1 day 2:03:04 has 2 hours.
	int Days() const { return static_cast<int>(_ticks / TicksADay); }
	// Division cuts towards zero, so the parts of a negative span are negative or 0: -1:30:00 has
	// -1 hours and -30 minutes.
	int Hours() const { return static_cast<int>(_ticks / TicksAnHour % 24); }
	int Minutes() const { return static_cast<int>(_ticks / TicksAMinute % 60); }
	int Seconds() const { return static_cast<int>(_ticks / TicksASecond % 60); }

	// The whole span in one unit.
	constexpr std::int64_t Ticks() const { return _ticks; }
	// A double holds whole numbers exactly up to 2^53, so beyond some 28 years the last ticks may
	// be lost.
	double TotalMilliseconds() const { return static_cast<double>(_ticks) / (TicksASecond / 1000); }
	double TotalSeconds() const { return static_cast<double>(_ticks) / TicksASecond; }
	double TotalMinutes() const { return static_cast<double>(_ticks) / TicksAMinute; }
	double TotalHours() const { return static_cast<double>(_ticks) / TicksAnHour; }
	double TotalDays() const { return static_cast<double>(_ticks) / TicksADay; }

	Duration Absolute() const { return _ticks < 0 ? -*this : *this; }
	// Subtracts from zero instead of negating the count, so that the lowest duration becomes the
	// highest and doesn't overflow.
	Duration operator-() const { return Duration() - *this; }
	Duration operator+(Duration other) const;
	Duration operator-(Duration other) const;
	Duration& operator+=(Duration other) { return *this = *this + other; }
	Duration& operator-=(Duration other) { return *this = *this - other; }
	friend constexpr auto operator<=>(Duration, Duration) = default;

	// [-][d.]hh:mm:ss[.fffffff]; any other text is refused with a FormatException.
	std::string ToString() const;
	static Duration Parse(std::string_view text);

private:
	explicit constexpr Duration(std::int64_t ticks) : _ticks(ticks) {}
	static Duration FromUnits(double count, std::int64_t ticks);

	std::int64_t _ticks = 0;
};

template<>
struct ValueDescription<Duration>
{
	static const Description Info;
};

} // namespace rooftop
