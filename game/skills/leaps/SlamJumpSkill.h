#pragma once

#include "game/combat/DamageObject.h"
#include "game/skills/SkillModel.h"
#include "game/skills/active/AbstractActiveSkill.h"

namespace rooftop {

class ICameraManager;

// Leaps to an enemy, or ahead, and slams the ground with his tentacles. The leap is the first half of the animation.
struct SlamJumpSkillModel final : ActiveSkillModel
{
	AnimatorTriggerInfo SlamJumpAnimation;
	DamageObject Damage;
	rooftop::ShakeCameraSettings ShakeCameraSettings;
	Curve JumpCurve = Curve::Steady();
	float JumpToTargetOffset = 0; // metres that are left between the bodies
	float JumpOffset = 0;         // metres ahead without a target

	float AttackImpact() const override { return Damage.Damage; }
	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(SlamJumpSkillModel)
};

class SlamJumpSkill final : public AbstractActiveSkill
{
public:
	SlamJumpSkill(IUnit& unit, const SlamJumpSkillModel& model, const IConfigProviderService& configs,
		const ICameraManager& cameras)
		: AbstractActiveSkill(unit, model, configs), _model(model), _cameras(cameras) {}

private:
	Flow<> SkillSequence() override;
	void FinalizeSkill() override;
	void AnimatorEventsListener(std::string_view event) override;

	Vector3 FindGoal(const Vector3& start) const;

	const SlamJumpSkillModel& _model;
	const ICameraManager& _cameras;
};

} // namespace rooftop
