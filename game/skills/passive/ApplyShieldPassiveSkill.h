#pragma once

#include "game/skills/SkillModel.h"

namespace rooftop {

struct Material;
struct ShieldModel;
struct VisualLinkConfig;

// Whoever has this shields his allies for as long as they stay near him. A line leads to each of them whose shield holds.
struct ApplyShieldModel final : PassiveSkillModel
{
	std::shared_ptr<const Material> SphereRangeMaterial;
	float Radius = 0; // metres
	std::shared_ptr<const ShieldModel> ShieldTemplate;
	std::shared_ptr<const rooftop::VisualLinkConfig> VisualLinkConfig;
	float AddShieldDelay = 0; // seconds from when somebody comes near

	std::shared_ptr<IPassiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(ApplyShieldModel)
};

} // namespace rooftop
