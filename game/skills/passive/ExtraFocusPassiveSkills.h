#pragma once

#include "game/combat/DamageAttribute.h"
#include "game/skills/SkillModel.h"
#include "studio/effects/SkinnedPreset.h"

namespace rooftop {

struct EffectPreset;

// The player's hero gains skill energy by the health that he takes from others.
struct ExtraFocusOnHitPassiveSkillModel final : PassiveSkillModel
{
	float FocusScaler = 0.25f;       // energy for each `HpToFocusConvertFactor` of health
	int HpToFocusConvertFactor = 10; // health that brings `FocusScaler` energy
	std::shared_ptr<const EffectPreset> Effect;
	List<DamageAttribute> DisallowedDamageAttributes = Empty; // hits with any of these bring nothing

	std::shared_ptr<IPassiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(ExtraFocusOnHitPassiveSkillModel)
};

// The hero gains skill energy by the health that he loses.
struct ExtraFocusOnTakingDamagePassiveSkillModel final : PassiveSkillModel
{
	int HpToFocusConvertFactor = 10; // health for one point of energy
	SkinnedEffectPreset SkinnedEffect;

	std::shared_ptr<IPassiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(ExtraFocusOnTakingDamagePassiveSkillModel)
};

} // namespace rooftop
