#pragma once

#include "base/maths/Vector2.h"
#include "base/maths/Vector3.h"
#include "engine/scene/LayerMask.h"

namespace rooftop {

class IUnit;

// How units stand to each other. Centres are the places of their feet.

float DistanceBetweenCenters(const IUnit& unit, const IUnit& target);
float HorizontalDistanceBetweenCenters(const IUnit& unit, const IUnit& target);

// Without both radii: below 0 where they overlap.
float DistanceBetweenColliders(const IUnit& unit, const IUnit& target);
float HorizontalDistanceToCollider(const IUnit& unit, const IUnit& target);

// How far their centres are from each other where the bodies touch.
float BothRadii(const IUnit& unit, const IUnit& target);

// The distance between the centres lies between the two, whichever is larger.
bool IsTargetInCorrectRange(const IUnit& unit, const IUnit& target, Vector2 validRange);

// Degrees: 0 for one who stands ahead or behind, 90 at the side.
float GetDirectionAngle(const IUnit& unit, const IUnit& target);
float GetSideDistance(const IUnit& unit, const IUnit& target);
float GetForwardDistance(const IUnit& unit, const IUnit& target);

// By at most 60 degrees aside.
bool IsFacingToTarget(const IUnit& unit, const Vector3& target);

// Something on these layers stands between the two, or somebody else.
bool IsHidden(const IUnit& unit, const IUnit& target, LayerMask obstacles);

// Of this length, or zero where they stand in one place.
Vector3 DirectionTo(const IUnit& unit, const IUnit& target, float length = 1);

// Where the unit would touch the target on its straight way there, or stop so many metres short of that.
Vector3 GetTouchingPosition(const IUnit& unit, const IUnit& target, float gap = 0);

// Where the unit would touch the target's back.
Vector3 GetBehindBackPosition(const IUnit& unit, const IUnit& target);

} // namespace rooftop
