#pragma once

#include <string>
#include <string_view>

namespace rooftop {

struct Color;

// Tags for rich texts.
class StyledText
{
public:
	// Leaves out the colour's opacity.
	static std::string SetColor(std::string_view str, const Color& clr);
	static std::string SetColorAndOpacity(std::string_view str, const Color& clr);

	static std::string SetSize(std::string_view str, int size);
	static std::string Italic(std::string_view str);
	static std::string Bold(std::string_view str);
};

} // namespace rooftop
