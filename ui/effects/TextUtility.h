#pragma once

#include "studio/canvas/StyledText.h"

namespace rooftop {

// Tags for rich texts.
class TextUtility
{
public:
	static std::string SetColor(std::string_view str, const Color& clr) { return StyledText::SetColor(str, clr); }

	// Writes a number with small gaps between groups of three digits.
	static std::string ToSeparatedNumberGroupText(int value);
};

} // namespace rooftop
