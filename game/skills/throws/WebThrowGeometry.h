#pragma once

#include "base/maths/Vector3.h"

namespace rooftop {

class IUnit;
struct WebThrowSkillModel;

// Where a thing lands that a hero throws: at somebody other than `thrown`, or ahead.
IUnit* FindTargetToHit(const IUnit& hero, const WebThrowSkillModel& model, const IUnit* thrown);
Vector3 CalculateLandPoint(
	const IUnit& hero, const WebThrowSkillModel& model, const IUnit* thrown, const Vector3& initialDirection);

// How many degrees something must go round a centre, to the right, until it is opposite of where it will fly: above 0, up to 360.
float GetCorrectAngle(const Vector3& rotated, const Vector3& centre, const Vector3& finalPosition);

} // namespace rooftop
