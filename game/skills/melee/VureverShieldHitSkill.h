#pragma once

#include "game/skills/SkillModel.h"
#include "game/skills/active/AbstractActiveSkill.h"
#include "game/skills/models/ComboModel.h"

namespace rooftop {

// One very heavy blow at everybody who stands before the unit.
struct VureverShieldHitSkillModel final : ActiveSkillModel
{
	ComboModel Combo; // its first attack is the blow

	void Check() const;
	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(VureverShieldHitSkillModel)
};

class VureverShieldHitSkill final : public AbstractActiveSkill
{
public:
	VureverShieldHitSkill(IUnit& unit, const VureverShieldHitSkillModel& model, const IConfigProviderService& configs)
		: AbstractActiveSkill(unit, model, configs), _blow(model.Combo.Attacks[0]) {}

private:
	Flow<> SkillSequence() override;
	void AnimatorEventsListener(std::string_view event) override;

	const DamageObject& _blow;
};

} // namespace rooftop
