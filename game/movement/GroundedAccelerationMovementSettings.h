#pragma once

#include "base/maths/Curve.h"
#include "base/records/Describe.h"

namespace rooftop {

// How a hero sprints.
struct GroundedAccelerationMovementSettings
{
	float MaxSpeed = 0;                // metres a second, before the scale that all units share
	float AccelerationTime = 0;        // seconds from a run to the full speed
	float FastAccelerationTime = 0;    // the same, while the unit regains the speed with which the sprint began
	float DeccelerationTime = 0;       // seconds from the full speed to a stop
	float AngularSpeedSlowdown = 1;    // the unit turns slower by the factor 1 + this * the curve,
	Curve AngularSpeedSlowdownCurve = Empty; // where 0 is a run and 1 the full speed

	DESCRIBED(GroundedAccelerationMovementSettings)
};

} // namespace rooftop
