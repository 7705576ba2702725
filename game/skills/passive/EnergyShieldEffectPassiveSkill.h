#pragma once

#include "base/maths/Color.h"
#include "base/maths/Curve.h"
#include "game/skills/SkillModel.h"

namespace rooftop {

struct Material;

// The unit's body glows.
struct EnergyShieldEffectPassiveSkillModel final : PassiveSkillModel
{
	float AppearDuration = 0; // seconds
	Curve AppearIntensity;    // the glow's strength over that time
	rooftop::Color Color;
	std::shared_ptr<const rooftop::Material> Material;

	std::shared_ptr<IPassiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(EnergyShieldEffectPassiveSkillModel)
};

} // namespace rooftop
