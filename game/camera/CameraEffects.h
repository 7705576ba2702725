#pragma once

#include "base/maths/Curve.h"

namespace rooftop {

// What hits, skills and presets ask of the camera. Curves go from 0 to 1, the beginning and the end of the
// duration.

struct ZoomSettings
{
	float Duration = 0;         // real seconds
	float Zoom = 0;             // how much farther away the camera is where the curve is 1; below 0 it comes closer
	bool PlayerInFocus = false; // if true, only the player is kept in view
	Curve ZoomCurve;

	DESCRIBED(ZoomSettings)
};

struct ShakeCameraSettings
{
	float Duration = 0; // seconds
	float Amplitude = 0;

	DESCRIBED(ShakeCameraSettings)
};

struct SlowMotionSettings
{
	float Duration = 0; // real seconds
	Curve ScaleCurve;   // the time scale

	DESCRIBED(SlowMotionSettings)
};

} // namespace rooftop
