#pragma once

#include "base/Ref.h"
#include "base/maths/Vector3.h"

#include <optional>

namespace rooftop {

class IUnit;

// What whoever starts a skill tells it. A skill reads what it knows of; the rest is as it would be anyway.
struct SkillParameters
{
	float HoldDuration = 0;           // seconds since its button went down
	Ref<IUnit> Target;                // instead of the one that the skill would choose
	std::optional<Vector3> Point;     // where to
	std::optional<Vector3> Direction;
	std::optional<Vector3> Normal;    // of the wall there, or that the unit is on
	std::optional<float> Force;       // of a jump
	bool IsBackflip = false;
	bool IsOntoRoof = false;
	std::optional<bool> IsLeftWall;   // that the unit leaves; as before without a value
};

} // namespace rooftop
