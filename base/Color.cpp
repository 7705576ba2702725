/*
 * Describes the members of a colour and blends two colours member by member, opacity included.
 */
#include "base/Color.h"

#include "base/Describe.h"
#include "base/Maths.h"

namespace rooftop {

DESCRIBE(Color, r, g, b, a)

Color Lerp(const Color& from, const Color& to, float part)
{
	return {Lerp(from.r, to.r, part), Lerp(from.g, to.g, part), Lerp(from.b, to.b, part), Lerp(from.a, to.a, part)};
}

} // namespace rooftop
