#pragma once

#include "base/maths/Vector3.h"

namespace rooftop {

class IUnit;
struct WebThrowSkillModel;

// The enemy at whom a thrown thing lands: anybody but `thrown`. Null if it lands ahead.
IUnit* FindTargetToHit(const IUnit& hero, const WebThrowSkillModel& model, const IUnit* thrown);
Vector3 CalculateLandPoint(
	const IUnit& hero, const WebThrowSkillModel& model, const IUnit* thrown, const Vector3& initialDirection);

// Degrees, above 0 and up to 360, by which something must go round a centre, to the right, to be opposite of its goal.
float GetCorrectAngle(const Vector3& rotated, const Vector3& centre, const Vector3& finalPosition);

} // namespace rooftop
