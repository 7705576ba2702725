#pragma once

#include "game/skills/SkillModel.h"
#include "game/skills/active/AbstractActiveSkill.h"
#include "game/skills/models/ComboModel.h"

namespace rooftop {

// A dash to where the player steers, during which nobody hits the unit, and which hits whoever is in the way while its clip says
// so. It needs a `LongAttackController` below the unit's body.
struct DashWithDamageSkillModel final : ActiveSkillModel
{
	ComboModel Combo; // its first attack is the dash

	void Check() const;
	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(DashWithDamageSkillModel)
};

class DashWithDamageSkill final : public AbstractActiveSkill
{
public:
	DashWithDamageSkill(IUnit& unit, const DashWithDamageSkillModel& model, const IConfigProviderService& configs)
		: AbstractActiveSkill(unit, model, configs), _dash(model.Combo.Attacks[0]) {}

private:
	void OnUse(ButtonState) override { StartSkillSequence(); }
	Flow<> SkillSequence() override;
	void FinalizeSkill() override;
	void AnimatorEventsListener(std::string_view event) override;

	const DamageObject& _dash;
};

} // namespace rooftop
