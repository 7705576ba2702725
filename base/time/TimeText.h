#pragma once

#include <cstdint>
#include <string>
#include <string_view>

namespace rooftop {

// Reads the texts of dates and durations from left to right; what doesn't fit is a FormatException.
class TimeReader
{
public:
	explicit TimeReader(std::string_view text) : _text(text) {}

	bool Skip(char letter);
	void Expect(char letter);
	int Digits(int count);
	int DigitsBelow(int limit); // two digits
	std::int64_t Fraction();    // in ticks, from one to seven digits behind a point; 0 without a point
	void ExpectEnd();

	// How many digits stand next to each other here.
	int CountDigits() const;

	[[noreturn]] void Refuse() const;

private:
	std::string_view _text;
	std::size_t _at = 0;
};

void AppendDigits(std::string& text, std::int64_t number, int count);
void AppendTimeOfDay(std::string& text, std::int64_t ticks); // hh:mm:ss

} // namespace rooftop
