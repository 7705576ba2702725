#pragma once

#include <string>
#include <string_view>

namespace rooftop {

// Where a value stands in a JSON text, for error messages.
struct JsonPlace
{
	int Line = 0;
	std::string Path; // CharacterSet[3].Levels[0].Price
};

// The value with this number, counted from 1 in the order of the text. So far the text is well-formed.
JsonPlace FindJsonPlace(std::string_view text, int number);

// The value with this path or, where the text doesn't name it, the innermost one around it.
JsonPlace FindJsonPlace(std::string_view text, std::string_view path);

// The value with this path as it stands in the text; empty where the text lacks it. Tools use it to edit people's files.
std::string_view FindJsonValue(std::string_view text, std::string_view path);

} // namespace rooftop
