#pragma once

#include "base/maths/Vector3.h"

namespace rooftop {

// How far something goes in so many seconds of a way that is nearly done after `damping` seconds.
inline float Damped(float way, float damping, float seconds)
{
	constexpr float NearlyDone = 4.6f; // all but a hundredth of the way
	return damping > 0 ? way * (1 - Exp(-NearlyDone * seconds / damping)) : way;
}

inline Vector3 Damped(const Vector3& way, const Vector3& damping, float seconds)
{
	return {Damped(way.x, damping.x, seconds), Damped(way.y, damping.y, seconds),
		Damped(way.z, damping.z, seconds)};
}

} // namespace rooftop
