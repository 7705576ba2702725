#pragma once

#include "base/ids/EquipmentId.h"
#include "game/combat/DamageAttribute.h"
#include "game/skills/passive/AbstractChargesPassiveSkill.h"

namespace rooftop {

// A gadget: the hero's plain blows are stronger, and each hit takes a charge. In battle it can be seen on his hands.
// The gadget's upgrades are stats of the hero.
struct BrassKnucklesPassiveSkillModel final : ChargesPassiveSkillModel
{
	DamageAttribute BaseAttackAttribute; // which blows are stronger
	float BaseAttackBoost = 80;
	List<EquipmentId> BrassKnuckleEquipments = Empty;

	std::shared_ptr<IPassiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(BrassKnucklesPassiveSkillModel)
};

} // namespace rooftop
