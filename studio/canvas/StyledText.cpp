#include "studio/canvas/StyledText.h"

#include "base/maths/Color.h"
#include "base/maths/Maths.h"
#include "base/text/Format.h"

namespace rooftop {

std::string StyledText::SetColor(std::string_view str, const Color& clr)
{
	static constexpr char digits[] = "0123456789ABCDEF";
	std::string code;
	for (float part : {clr.r, clr.g, clr.b})
	{
		auto value = static_cast<int>(std::nearbyint(Clamp01(part) * 255));
		code += {digits[value / 16], digits[value % 16]};
	}
	return Format("<color=#{1}>{0}</color>", str, code);
}

std::string StyledText::SetSize(std::string_view str, int size)
{
	return Format("<size={1}>{0}</size>", str, size);
}

std::string StyledText::Italic(std::string_view str) { return Format("<i>{0}</i>", str); }

std::string StyledText::Bold(std::string_view str) { return Format("<b>{0}</b>", str); }

} // namespace rooftop
