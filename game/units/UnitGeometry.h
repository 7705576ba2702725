#pragma once

#include "base/maths/Vector2.h"
#include "base/maths/Vector3.h"
#include "engine/scene/LayerMask.h"

#include <optional>

namespace rooftop {

class IUnit;

// How units stand to each other. Centres are the places of their feet.

float DistanceBetweenCenters(const IUnit& unit, const IUnit& target);
float HorizontalDistanceBetweenCenters(const IUnit& unit, const IUnit& target);

// The distance between the two bodies: below 0 if they overlap.
float DistanceBetweenColliders(const IUnit& unit, const IUnit& target);
float HorizontalDistanceToCollider(const IUnit& unit, const IUnit& target);

// How far the centres are apart when the bodies touch.
float BothRadii(const IUnit& unit, const IUnit& target);

// Whether the distance between the centres lies between these two, whichever of them is larger.
bool IsTargetInCorrectRange(const IUnit& unit, const IUnit& target, Vector2 validRange);

// Degrees: 0 for one who stands ahead or behind, 90 at the side.
float GetDirectionAngle(const IUnit& unit, const IUnit& target);
float GetSideDistance(const IUnit& unit, const IUnit& target);
float GetForwardDistance(const IUnit& unit, const IUnit& target);

// Whether the target is at most 60 degrees aside of where the unit looks.
bool IsFacingToTarget(const IUnit& unit, const Vector3& target);

// Whether something on these layers stands between the two.
bool IsHidden(const IUnit& unit, const IUnit& target, LayerMask obstacles);

// The height of the floor on which the unit stands or would fall, if there is one within 20 metres.
std::optional<float> FindFloorBelow(const IUnit& unit, LayerMask floors);

// A way of this length towards the target, or zero if both stand in the same place.
Vector3 DirectionTo(const IUnit& unit, const IUnit& target, float length = 1);

// Where the unit would touch the target on its straight way there, or stop so many metres short of that.
Vector3 GetTouchingPosition(const IUnit& unit, const IUnit& target, float gap = 0);

// Where the unit would touch the target's back.
Vector3 GetBehindBackPosition(const IUnit& unit, const IUnit& target);

} // namespace rooftop
