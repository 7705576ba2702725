#pragma once

#include "base/time/Duration.h"

namespace rooftop {

enum class DateTimeKind
{
	Unspecified,
	Universal,
	Local, // of the device
};

// A date with its time of day, from year 1 to 9999, in ticks of 100 nanoseconds. The default is the first
// moment of year 1, which stands for "never". Comparing looks at the date and time alone, not at the kind.
// Sums stay within the years.
class DateTime
{
public:
	constexpr DateTime() : _ticks(0), _kind(0) {}
	DateTime(int year, int month, int day, DateTimeKind kind = DateTimeKind::Unspecified);
	DateTime(int year, int month, int day, int hour, int minute, int second,
		DateTimeKind kind = DateTimeKind::Unspecified);
	static DateTime FromTicks(std::int64_t ticks, DateTimeKind kind); // since the first moment of year 1

	// The time by the device's clock, see WallClock.
	static DateTime UtcNow();
	static DateTime Now();

	int Year() const;
	int Month() const;
	int Day() const;
	int Hour() const { return TimeOfDay().Hours(); }
	int Minute() const { return TimeOfDay().Minutes(); }
	int Second() const { return TimeOfDay().Seconds(); }
	DateTimeKind Kind() const { return static_cast<DateTimeKind>(_kind); }
	std::int64_t Ticks() const { return static_cast<std::int64_t>(_ticks); }

	DateTime Date() const { return *this - TimeOfDay(); }
	Duration TimeOfDay() const { return Duration::FromTicks(Ticks() % Duration::TicksADay); }

	// The same moment by another clock. A time of no kind counts as one of the other clock.
	DateTime ToUniversal() const;
	DateTime ToLocal() const;

	DateTime operator+(Duration duration) const;
	DateTime operator-(Duration duration) const { return *this + -duration; }
	DateTime& operator+=(Duration duration) { return *this = *this + duration; }
	DateTime& operator-=(Duration duration) { return *this = *this - duration; }
	Duration operator-(DateTime other) const { return Duration::FromTicks(Ticks() - other.Ticks()); }
	friend bool operator==(DateTime left, DateTime right) { return left.Ticks() == right.Ticks(); }
	friend auto operator<=>(DateTime left, DateTime right) { return left.Ticks() <=> right.Ticks(); }

	// yyyy-MM-ddTHH:mm:ss[.fffffff], then Z for universal time or the offset +hh:mm for the device's. Any other
	// text is refused with a FormatException. A text with an offset becomes the device's time of that moment.
	std::string ToString() const;
	static DateTime Parse(std::string_view text);

private:
	std::uint64_t _ticks : 62;
	std::uint64_t _kind : 2;
};

template<>
struct ValueDescription<DateTime>
{
	static const Description Info;
};

} // namespace rooftop
