#include "base/maths/Color.h"

#include "base/maths/Maths.h"
#include "base/records/Describe.h"

namespace rooftop {

DESCRIBE(Color, r, g, b, a)

Color Mix(const Color& from, const Color& to, float part)
{
	return {Mix(from.r, to.r, part), Mix(from.g, to.g, part), Mix(from.b, to.b, part), Mix(from.a, to.a, part)};
}

Color Lerp(const Color& from, const Color& to, float part) { return Mix(from, to, Clamp01(part)); }

} // namespace rooftop
