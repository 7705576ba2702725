#pragma once

#include "base/Ref.h"
#include "base/maths/Vector3.h"

#include <optional>

namespace rooftop {

class IUnit;

// What a skill is told by whoever starts it. A skill reads the values that it knows; without a value it decides itself.
struct SkillParameters
{
	float HoldDuration = 0;           // seconds since its button went down
	Ref<IUnit> Target;                // instead of the one that the skill would choose
	std::optional<Vector3> Point;     // where the skill leads the unit
	std::optional<Vector3> Direction;
	std::optional<Vector3> Normal;    // of the wall at `Point`, or of the wall that the unit is on
	std::optional<float> Force;       // of a jump
	bool IsBackflip = false;
	bool IsOntoRoof = false;
	std::optional<bool> IsLeftWall;   // whether the wall that the unit leaves is on its left
};

} // namespace rooftop
