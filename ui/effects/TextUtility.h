#pragma once

#include <string>
#include <string_view>

namespace rooftop {

struct Color;

// Tags for rich texts.
class TextUtility
{
public:
	// The opacity is dropped.
	static std::string SetColor(std::string_view str, const Color& clr);

	// With small gaps between groups of three digits.
	static std::string ToSeparatedNumberGroupText(int value);
};

} // namespace rooftop
