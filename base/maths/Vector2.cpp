/*
 * Normalises plane vectors and measures their angles; lengths up to ZeroLength count as no
 * direction.
 */
#include "base/maths/Vector2.h"

#include "base/records/Describe.h"

namespace rooftop {

DESCRIBE(Vector2, x, y)

Vector2 Vector2::Normalized() const
{
	float length = Length();
	return length > ZeroLength ? *this / length : Zero;
}

float Angle(Vector2 from, Vector2 to) { return AngleOf(Dot(from, to), from.SquaredLength() * to.SquaredLength()); }

} // namespace rooftop
