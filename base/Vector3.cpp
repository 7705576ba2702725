/*
 * Describes the vector's members and normalizes it, without dividing by a tiny length.
 */
#include "base/Vector3.h"

#include "base/Describe.h"

namespace rooftop {

DESCRIBE(Vector3, x, y, z)

Vector3 Vector3::Normalized() const
{
	float length = Length();
	return length > ZeroLength ? *this / length : Zero;
}

} // namespace rooftop
