#pragma once

#include "game/skills/SkillModel.h"

namespace rooftop {

// Whoever has this damages cars by running into them. Speeds are metres a second.
struct RammingVaruPassiveSkillModel final : PassiveSkillModel
{
	bool CanHitAllCars = false;         // if false, only the car that flees from him
	int DamageToCar = 0;
	float MinimalUnitVelocityToHit = 0; // he must be faster himself,
	float MinimalVelocityToHit = 0;     // and the two must meet at this speed

	std::shared_ptr<IPassiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(RammingVaruPassiveSkillModel)
};

} // namespace rooftop
