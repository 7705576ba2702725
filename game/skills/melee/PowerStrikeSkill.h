#pragma once

#include "game/skills/melee/AttackSkill.h"
#include "game/skills/models/DashConfig.h"

namespace rooftop {

// A heavy blow at one enemy, to whom the unit dashes first if he stands too far away. The next blow hits everybody who stands
// ahead.
struct PowerStrikeSkillModel final : AttackSkillModel
{
	float BonusAttackRadius = 0; // metres between the bodies
	rooftop::DashConfig DashConfig;
	float MinDashDistance = 0;   // metres between the two
	DamageObject BonusAttack;    // hits everybody around at "check4Special", if the hero has learned that
	PoolableElementId BonusEffectUnderFeetId;

	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(PowerStrikeSkillModel)
};

class PowerStrikeSkill final : public AbstractActiveSkill
{
public:
	PowerStrikeSkill(IUnit& unit, const PowerStrikeSkillModel& model, const IConfigProviderService& configs)
		: AbstractActiveSkill(unit, model, configs), _model(model) {}

	Vector2 UsageRange() const override { return _model.Combo.OptimalUsageDistance; }

private:
	void OnUse(ButtonState button) override;
	Flow<> SkillSequence() override;
	void FinalizeSkill() override;
	void AnimatorEventsListener(std::string_view event) override;

	void StrikeTarget();
	void StrikeAhead();
	void StrikeAround();

	const PowerStrikeSkillModel& _model;
	int _currentAttackIndex = 0; // index of the next hit; from the second one on it stays
};

} // namespace rooftop
