#pragma once

#include "base/maths/Curve.h"
#include "game/skills/SkillModel.h"

namespace rooftop {

struct Material;

// Points that hits use up before the unit's health. They come back as a whole. Times are seconds.
struct ShieldModel final : PassiveSkillModel
{
	std::shared_ptr<const rooftop::Material> Material;
	float ShieldHealth = 0;
	float TimerDuration = 0; // until it is back after the last point went
	Curve EffectVisibilityCurve; // how well it is seen, by the share of the points that are left
	float EffectVisibilityDenominator = 0; // so many are all

	void Check() const;

	std::shared_ptr<IPassiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(ShieldModel)
};

} // namespace rooftop
