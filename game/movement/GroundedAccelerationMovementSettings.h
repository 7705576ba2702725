#pragma once

#include "base/maths/Curve.h"
#include "base/records/Describe.h"

namespace rooftop {

// How a hero sprints.
struct GroundedAccelerationMovementSettings
{
	float MaxSpeed = 0;                // metres a second, before the scale that all units share
	float AccelerationTime = 0;        // seconds from a run to that
	float FastAccelerationTime = 0;    // the same for who had been faster when it began
	float DeccelerationTime = 0;       // seconds to a stop
	float AngularSpeedSlowdown = 1;    // how much slower it turns,
	Curve AngularSpeedSlowdownCurve = Empty; // by the way from a run to the full speed

	DESCRIBED(GroundedAccelerationMovementSettings)
};

} // namespace rooftop
