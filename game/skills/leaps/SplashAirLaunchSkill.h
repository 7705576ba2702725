#pragma once

#include "game/skills/SkillModel.h"
#include "game/skills/active/AbstractActiveSkill.h"
#include "game/skills/models/ComboModel.h"

namespace rooftop {

// Leaps to an enemy, or a little way ahead, and strikes: the enemy hard, and everybody around one of the unit's bones less.
struct SplashAirLaunchSkillModel final : ActiveSkillModel
{
	AnimatorTriggerInfo JumpAnimation;
	float JumpDuration = 0; // seconds
	Curve JumpHorizontalCurve = Curve::Steady();
	Vector3 NoTargetJumpOffset = Vector3::Forward; // as the unit sees it
	ComboModel Combo; // its first attack is for the target, and has the animation
	DamageObject SplashDamage;
	float SplashDamageRadius = 0; // metres
	HumanBone SplashDamageBone = HumanBone::Hips;
	Vector3 SplashOffset;         // added to the bone's place, along the axes of the world

	void Check() const;
	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(SplashAirLaunchSkillModel)
};

class SplashAirLaunchSkill final : public AbstractActiveSkill
{
public:
	SplashAirLaunchSkill(IUnit& unit, const SplashAirLaunchSkillModel& model, const IConfigProviderService& configs)
		: AbstractActiveSkill(unit, model, configs), _model(model) {}

private:
	Flow<> SkillSequence() override;
	void AnimatorEventsListener(std::string_view event) override;

	const SplashAirLaunchSkillModel& _model;
};

} // namespace rooftop
