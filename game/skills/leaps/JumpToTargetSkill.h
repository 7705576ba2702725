#pragma once

#include "game/skills/SkillModel.h"
#include "game/skills/active/TargetFromTokenSkill.h"
#include "game/skills/models/ComboModel.h"
#include "game/skills/models/DashConfig.h"
#include "game/units/AnimatorEventName.h"

#include <optional>

namespace rooftop {

// An enemy leaps onto his target, throws him down and strikes him there. Who evades during the leap is missed.
struct JumpToTargetSkillModel final : ActiveSkillModel
{
	float DistanceToInterruptPreparation = 20; // metres: a target farther away ends the preparation early
	DashConfig JumpConfig; // how it makes ready, leaps, and throws down
	ComboModel AttackCombo;
	AnimatorTriggerInfo AttacksCompleteAnimation;
	DamageObject CompleteAttacksDamage;
	AnimatorTriggerInfo FailJumpAnimation;
	AnimatorEventName DisableCameraEvent; // sent to the animator if the skill is interrupted

	float AttackImpact() const override { return JumpConfig.Damage.Damage + AttackCombo.Damage(); }
	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(JumpToTargetSkillModel)
};

class JumpToTargetSkill final : public TargetFromTokenSkill
{
public:
	JumpToTargetSkill(IUnit& unit, const JumpToTargetSkillModel& model, const IConfigProviderService& configs,
		const IPlayerProvider& players)
		: TargetFromTokenSkill(unit, model, configs, players), _model(model) {}

private:
	void OnUse(ButtonState button) override;
	Flow<> SkillSequence() override;
	void OnInterrupt() override;
	void FinalizeSkill() override;

	Flow<> MakeReady();
	Flow<> Leap();
	Vector3 FindLandingPoint();
	Flow<> ThrowDown(Ref<IUnit> target);
	Flow<> StrikeWhoLies();
	void StrikeTarget(const DamageObject& hit);

	const JumpToTargetSkillModel& _model;
	Vector3 _landingPoint;
	std::optional<Vector3> _evadePosition; // where the target began to evade
};

} // namespace rooftop
