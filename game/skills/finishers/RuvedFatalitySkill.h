/*
 * Holds the settings and the class of a finisher whose combo is spent blow by blow, with an index
 * that the skill keeps between blows.
 */
#pragma once

#include "game/skills/SkillModel.h"
#include "game/skills/finishers/GroundShakingSkill.h"
#include "game/skills/models/ComboModel.h"

namespace rooftop {

// One animation, and each of its blows meets all around.
struct RuvedFatalitySkillModel final : ActiveSkillModel
{
	ComboModel Combo; // a hit for each blow
	float SplashRadius = 0; // metres
	AnimatorTriggerInfo AttackTrigger;
	rooftop::ShakeCameraSettings ShakeCameraSettings;

	void Check() const;
	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(RuvedFatalitySkillModel)
};

class RuvedFatalitySkill final : public GroundShakingSkill
{
public:
	// Attacks[1] is read right here, so the combo needs two attacks before a skill is built, which
	// is what Check asks for. The model is kept by reference and has to outlive the skill.
	RuvedFatalitySkill(IUnit& unit, const RuvedFatalitySkillModel& model, const IConfigProviderService& configs,
		const ICameraManager& cameras)
		: GroundShakingSkill(unit, model, configs, cameras, model.ShakeCameraSettings, model.Combo.Attacks[1]), _model(model) {}

private:
	Flow<> SkillSequence() override;
	void StrikeAround() override;

	const RuvedFatalitySkillModel& _model;
	int _attackIndex = 0;
};

} // namespace rooftop
