#include "ui/effects/TextUtility.h"

#include "base/maths/Color.h"
#include "base/maths/Maths.h"
#include "base/text/Format.h"
#include "base/text/NumberText.h"

#include <cmath>

namespace rooftop {

std::string TextUtility::SetColor(std::string_view str, const Color& clr)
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

std::string TextUtility::ToSeparatedNumberGroupText(int value)
{
	return GroupedText(value, "<size=40%> </size>");
}

} // namespace rooftop
