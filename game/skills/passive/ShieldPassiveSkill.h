#pragma once

#include "base/maths/Curve.h"
#include "game/skills/SkillModel.h"

namespace rooftop {

struct Material;

// A shield: points that hits use up before the unit's health. They come back all at once. Times are seconds.
struct ShieldModel final : PassiveSkillModel
{
	std::shared_ptr<const rooftop::Material> Material;
	float ShieldHealth = 0;
	float TimerDuration = 0; // until the shield is back after its last point went
	Curve EffectVisibilityCurve; // how visible the shield is, by the share of points left
	float EffectVisibilityDenominator = 0; // points that count as all, for that share

	void Check() const;

	std::shared_ptr<IPassiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(ShieldModel)
};

} // namespace rooftop
