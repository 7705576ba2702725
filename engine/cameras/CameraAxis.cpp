/*
 * Moves a value by its input, then wraps or clamps it.
 */
#include "engine/cameras/CameraAxis.h"

#include "base/maths/Maths.h"

namespace rooftop {

DESCRIBE(CameraAxis, Value, Input, Speed, Min, Max, IsRing)

void CameraAxis::Move(float seconds)
{
	if (Input == 0)
		return;
	Value += Input * Speed * seconds;
	const float range = Max - Min;
	// On a ring from -180 to 180, 190 gives floor(370 / 360) = 1 and becomes -170.
	Value = IsRing ? Value - range * std::floor((Value - Min) / range) : std::clamp(Value, Min, Max);
}

} // namespace rooftop
