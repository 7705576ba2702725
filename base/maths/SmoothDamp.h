#pragma once

#include "base/maths/Vector3.h"

namespace rooftop {

// Follows a target like a spring that never swings past it, and nearly reaches it within `smoothTime`. The velocity is the
// caller's, from one call to the next.
inline Vector3 SmoothDamp(const Vector3& from, const Vector3& target, Vector3& velocity, float smoothTime, float seconds)
{
	if (seconds <= 0)
		return from;
	const float omega = 2 / std::max(0.0001f, smoothTime);
	const float x = omega * seconds;
	const float decay = 1 / (1 + x + 0.48f * x * x + 0.235f * x * x * x); // e to the power of -x, nearly
	const Vector3 way = from - target;
	const Vector3 change = (velocity + way * omega) * seconds;
	velocity = (velocity - change * omega) * decay;
	const Vector3 reached = target + (way + change) * decay;
	if (Dot(target - from, reached - target) <= 0)
		return reached;
	velocity = Vector3::Zero;
	return target;
}

} // namespace rooftop
