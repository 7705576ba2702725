#pragma once

#include "game/skills/SkillModel.h"
#include "game/skills/active/AbstractActiveSkill.h"
#include "game/skills/models/ComboModel.h"
#include "game/skills/models/JumpData.h"

namespace rooftop {

// Leaps onto one enemy in an arc, and strikes him alone.
struct JumpAndHitSkillModel final : ActiveSkillModel
{
	JumpData Jump;

	float AttackImpact() const override { return Jump.StrikeDamage.Damage; }
	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(JumpAndHitSkillModel)
};

// Leaps to an enemy, or ahead, through whoever stands in between, and hits everybody around one of the unit's bones.
struct JumpAndHitGroundSkillModel final : ActiveSkillModel
{
	ComboModel Combo; // its first attack, whose animation lasts as long as the skill
	float SplashDamageRadius = 0;    // metres
	float PrepareAttackDuration = 0; // seconds from its start to the leap
	float JumpDuration = 0;          // seconds of the leap
	Curve JumpHorizontalCurve = Curve::Steady();
	Vector3 NoTargetJumpOffset = Vector3::Forward; // as the unit sees it
	HumanBone SplashDamageBone = HumanBone::Hips;
	Vector3 SplashOffset;            // added to the bone's place, along the axes of the world

	void Check() const;
	float AttackImpact() const override { return Combo.Attacks[0].Damage; }
	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(JumpAndHitGroundSkillModel)
};

class JumpAndHitSkill final : public AbstractActiveSkill
{
public:
	JumpAndHitSkill(IUnit& unit, const JumpAndHitSkillModel& model, const IConfigProviderService& configs)
		: AbstractActiveSkill(unit, model, configs), _model(model) {}

	bool IsAvailable(std::string_view family, ButtonState button) override;

private:
	void OnUse(ButtonState button) override;
	Flow<> SkillSequence() override;
	void FinalizeSkill() override { _target = {}; }
	void AnimatorEventsListener(std::string_view event) override;

	bool HasTarget();

	const JumpAndHitSkillModel& _model;
	Ref<IUnit> _target; // chosen when somebody asks whether the skill is available, and kept until it ends
};

class JumpAndHitGroundSkill final : public AbstractActiveSkill
{
public:
	JumpAndHitGroundSkill(IUnit& unit, const JumpAndHitGroundSkillModel& model, const IConfigProviderService& configs)
		: AbstractActiveSkill(unit, model, configs), _model(model) {}

private:
	Flow<> SkillSequence() override;
	void AnimatorEventsListener(std::string_view event) override;

	const JumpAndHitGroundSkillModel& _model;
};

} // namespace rooftop
