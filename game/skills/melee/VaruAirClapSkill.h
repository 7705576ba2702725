/*
 * Declares a skill with a single attack that hits within a radius of one bone, and its model. The
 * skill takes the first attack from the model's combo when it is built, and uses it for both the
 * animation and the damage.
 */
#pragma once

#include "engine/animation/HumanBone.h"
#include "game/skills/SkillModel.h"
#include "game/skills/active/AbstractActiveSkill.h"
#include "game/skills/models/ComboModel.h"

namespace rooftop {

// Claps his hands, which hits everybody around.
struct VaruAirClapSkillModel final : ActiveSkillModel
{
	rooftop::ComboModel ComboModel; // its first attack
	HumanBone AttackBone = HumanBone::RightHand;
	float AttackRadius = 2; // metres around that bone

	void Check() const;
	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(VaruAirClapSkillModel)
};

class VaruAirClapSkill final : public AbstractActiveSkill
{
public:
	// `Attacks[0]` is read here, so the list must already hold an attack, which is what `Check`
	// demands.
	VaruAirClapSkill(IUnit& unit, const VaruAirClapSkillModel& model, const IConfigProviderService& configs)
		: AbstractActiveSkill(unit, model, configs), _model(model), _clap(model.ComboModel.Attacks[0]) {}

private:
	Flow<> SkillSequence() override;
	void AnimatorEventsListener(std::string_view event) override;

	const VaruAirClapSkillModel& _model;
	const DamageObject& _clap;
};

} // namespace rooftop
