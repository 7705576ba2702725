#pragma once

#include "base/maths/Vector2.h"
#include "game/skills/SkillModel.h"
#include "game/units/AnimatorEventName.h"

namespace rooftop {

class IUnitCondition;
struct DamageObject;
struct SearchUnitConfig;

// Whoever has this strikes all around when it lands: the faster it fell, the harder.
struct UnitLandingAttackPassiveSkillModel final : PassiveSkillModel
{
	int BreakPriority = 0;             // of the hit
	AnimatorEventName AttackEventName; // sent by the landing's animation when it strikes
	Vector2 VelocityRange;             // metres a second downwards; slower falls do nothing
	Vector2 DamageRange;               // the damage at either end of `VelocityRange`
	std::shared_ptr<const DamageObject> DamageObj;
	std::shared_ptr<const SearchUnitConfig> SearchConfig;
	Owned<IUnitCondition> UnitAttributesCondition; // what the falling unit must be like

	void Check() const;

	std::shared_ptr<IPassiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(UnitLandingAttackPassiveSkillModel)
};

} // namespace rooftop
