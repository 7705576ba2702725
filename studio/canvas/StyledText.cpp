/*
 * Wraps texts in rich text tags. Each method returns a new string, so calls can be nested to
 * combine styles. The text itself goes in unchanged, including tags that it already contains.
 */
#include "studio/canvas/StyledText.h"

#include "base/maths/Color.h"
#include "base/maths/Maths.h"
#include "base/text/Format.h"

namespace rooftop {

namespace {

std::string Colored(std::string_view text, std::initializer_list<float> parts)
{
	static constexpr char digits[] = "0123456789ABCDEF";
	std::string code;
	for (float part : parts)
	{
		// Clamping keeps both digits within the table. A part of 1 gives 255 and "FF"; 0.5 gives
		// 127.5, which is rounded to 128 and written as "80".
		auto value = static_cast<int>(std::nearbyint(Clamp01(part) * 255));
		code += {digits[value / 16], digits[value % 16]};
	}
	return Format("<color=#{1}>{0}</color>", text, code);
}

} // namespace

std::string StyledText::SetColor(std::string_view str, const Color& clr) { return Colored(str, {clr.r, clr.g, clr.b}); }

std::string StyledText::SetColorAndOpacity(std::string_view str, const Color& clr)
{
	// The fourth part adds two more digits for the opacity.
	return Colored(str, {clr.r, clr.g, clr.b, clr.a});
}

std::string StyledText::SetSize(std::string_view str, int size)
{
	return Format("<size={1}>{0}</size>", str, size);
}

std::string StyledText::Italic(std::string_view str) { return Format("<i>{0}</i>", str); }

std::string StyledText::Bold(std::string_view str) { return Format("<b>{0}</b>", str); }

} // namespace rooftop
