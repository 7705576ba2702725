#pragma once

#include "game/skills/SkillModel.h"
#include "game/skills/models/JumpData.h"
#include "game/skills/webs/AbstractWebSkill.h"

namespace rooftop {

// Leaps along the web to the enemy who hangs on it, and strikes. He has to wait for that.
struct WebStrikeSkillModel final : ActiveSkillModel
{
	JumpData Jump;

	float AttackImpact() const override { return Jump.StrikeDamage.Damage; }
	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(WebStrikeSkillModel)
};

class WebStrikeSkill final : public AbstractWebSkill
{
public:
	WebStrikeSkill(IUnit& unit, const WebStrikeSkillModel& model, const IConfigProviderService& configs)
		: AbstractWebSkill(unit, model, configs), _model(model) {}

private:
	Flow<> SkillSequence() override;
	void AnimatorEventsListener(std::string_view event) override;

	Flow<> JumpToEnemy();
	Flow<> Fly(float duration);
	Vector3 GetPlayerDestinationPoint() const; // right before the enemy

	const WebStrikeSkillModel& _model;
};

} // namespace rooftop
