#pragma once

#include "base/maths/Quaternion.h"
#include "base/maths/Vector3.h"

namespace rooftop {

// Where something stands in an outer space: that of its parent, or the world. Scales multiply side by side;
// there is no shear, also where a stretched parent holds a turned child.
struct Placement
{
	Vector3 Position;
	Quaternion Rotation = Quaternion::Identity;
	Vector3 Scale = Vector3::One;

	// A point of the inner space as the outer one sees it, and back.
	Vector3 ToOuter(const Vector3& point) const;
	Vector3 ToInner(const Vector3& point) const;

	Placement ToOuter(const Placement& inner) const;
	Placement ToInner(const Placement& outer) const;
};

} // namespace rooftop
