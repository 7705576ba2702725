#pragma once

#include "game/skills/SkillModel.h"
#include "game/skills/active/TargetFromTokenSkill.h"
#include "game/skills/models/ComboModel.h"
#include "game/skills/models/DashConfig.h"

namespace rooftop {

// An enemy's combo, and a dash to whoever stands too far away for it.
struct DashAttackSkillModel final : ActiveSkillModel
{
	rooftop::DashConfig DashConfig;
	float MinimalDashDistance = 0; // metres between the two
	ComboModel AttackCombo;

	float AttackImpact() const override { return DashConfig.Damage.Damage + AttackCombo.Damage(); }
	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(DashAttackSkillModel)
};

class DashAttackFromTokenSkill final : public TargetFromTokenSkill
{
public:
	DashAttackFromTokenSkill(IUnit& unit, const DashAttackSkillModel& model, const IConfigProviderService& configs,
		const IPlayerProvider& players)
		: TargetFromTokenSkill(unit, model, configs, players), _model(model) {}

private:
	void OnUse(ButtonState button) override;
	Flow<> SkillSequence() override;
	void AnimatorEventsListener(std::string_view event) override;

	Flow<> DashToTarget();
	Flow<> PlayAttacks(bool isWarned);

	const DashAttackSkillModel& _model;
	bool _hasDashed = false; // the dash has dealt its own hit
	int _currentAttackIndex = 0;
};

} // namespace rooftop
