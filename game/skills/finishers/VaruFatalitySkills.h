#pragma once

#include "game/skills/SkillModel.h"
#include "game/skills/finishers/GroundShakingSkill.h"
#include "game/skills/models/ComboModel.h"

namespace rooftop {

// Hits everybody around the unit, which stays where it stands.
struct VaruFatalityImprovedSkillModel final : ActiveSkillModel
{
	ComboModel Combo; // its first attack is the one that hits
	float SplashRadius = 0; // metres
	rooftop::ShakeCameraSettings ShakeCameraSettings;

	void Check() const;
	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(VaruFatalityImprovedSkillModel)
};

// Leaps onto one enemy, who has to wait for that, and shakes everybody around. Times are seconds.
struct VaruFatalitySkillModel final : ActiveSkillModel
{
	ComboModel Combo; // its first attack is for the target; after the wind-up the skill lasts as long as its animation
	DamageObject SplashDamage;
	DamageObject StunDamage;
	AnimatorTriggerInfo PrepareAnimation;
	float PrepareDuration = 0; // from the end of `PrepareAnimation` to the leap
	AnimatorTriggerInfo MoveAnimation;
	float MoveDuration = 0;
	float SplashRadius = 0;    // metres
	rooftop::ShakeCameraSettings ShakeCameraSettings;

	void Check() const;
	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(VaruFatalitySkillModel)
};

class VaruFatalityImprovedSkill final : public GroundShakingSkill
{
public:
	VaruFatalityImprovedSkill(IUnit& unit, const VaruFatalityImprovedSkillModel& model, const IConfigProviderService& configs,
		const ICameraManager& cameras)
		: GroundShakingSkill(unit, model, configs, cameras, model.ShakeCameraSettings, model.Combo.Attacks[0]), _model(model) {}

private:
	Flow<> SkillSequence() override;
	void StrikeAround() override;

	const VaruFatalityImprovedSkillModel& _model;
};

class VaruFatalitySkill final : public GroundShakingSkill
{
public:
	VaruFatalitySkill(IUnit& unit, const VaruFatalitySkillModel& model, const IConfigProviderService& configs,
		const ICameraManager& cameras)
		: GroundShakingSkill(unit, model, configs, cameras, model.ShakeCameraSettings, model.SplashDamage), _model(model) {}

private:
	Flow<> SkillSequence() override;
	void StrikeAround() override;

	const VaruFatalitySkillModel& _model;
};

} // namespace rooftop
