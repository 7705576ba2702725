#pragma once

#include <cstdint>
#include <string>
#include <string_view>

namespace rooftop {

// Numbers as texts and back, the same in every locale.

// The shortest text that reads back as the same number: 0.1, 250, 1E+20, NaN, -Infinity.
std::string NumberText(float number);
std::string NumberText(double number);

// A number with a separator between groups of three digits: 1 234 567.
std::string GroupedText(std::int64_t number, std::string_view separator);

// As many digits before and after the point as asked for, at least one before it. Rounded as people do: 0.25
// is 0.3.
std::string FixedText(float number, int digits, int decimals);
std::string FixedText(double number, int digits, int decimals);
std::string FixedText(std::int64_t number, int digits, int decimals);

// The number that a text holds from its first to its last letter; anything else is a FormatException.
// T is int, std::int64_t, float or double.
template<class T>
T ParseNumber(std::string_view text);

} // namespace rooftop
