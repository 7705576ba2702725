#pragma once

#include "base/maths/Vector2.h"
#include "base/records/Describe.h"

namespace rooftop {

struct FocusMultiplication
{
	float Multiplication = 1.1f;
	Vector2 FocusBordes; // counts above the first value, up to the second; 1 is a hundred points of skill energy

	DESCRIBED(FocusMultiplication)
};

// How much harder a unit hits, the more skill energy it has gathered.
struct FocusMultiplicationConfig
{
	List<FocusMultiplication> FocusMultiplications = Empty; // the first that fits counts

	float GetDamageMultiplier(int skillEnergy) const { return GetMultiplication(skillEnergy / 100.0f); }
	float GetMultiplication(float focus) const;

	DESCRIBED(FocusMultiplicationConfig)
};

} // namespace rooftop
