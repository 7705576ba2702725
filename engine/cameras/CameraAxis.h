#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// One of the two values by which a camera is turned. Input moves it on and on; anyone may also set it.
struct CameraAxis
{
	float Value = 0;
	float Input = 0;
	float Speed = 1;     // a second, at input 1
	float Min = 0;
	float Max = 1;
	bool IsRing = false; // behind its maximum it goes on at its minimum

	void Move(float seconds);

	DESCRIBED(CameraAxis)
};

} // namespace rooftop
