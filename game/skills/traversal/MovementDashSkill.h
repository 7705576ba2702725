#pragma once

#include "game/skills/SkillModel.h"
#include "game/skills/active/AbstractActiveSkill.h"
#include "game/units/AnimatorTriggerInfo.h"

namespace rooftop {

// A short burst ahead on the ground. With `AllowRun` the player steers it.
struct MovementDashSkillModel : ActiveSkillModel
{
	std::shared_ptr<const PassiveSkillModel> PassiveSkill; // if set, it begins with each dash and ends by itself
	AnimatorTriggerInfo DashAnimation;                     // lasts as long as the dash

	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(MovementDashSkillModel)
};

class MovementDashSkill : public AbstractActiveSkill
{
public:
	MovementDashSkill(IUnit& unit, const MovementDashSkillModel& model, const IConfigProviderService& configs)
		: AbstractActiveSkill(unit, model, configs), _model(model) {}

private:
	Flow<> SkillSequence() override;
	Flow<> RunAhead(float duration);

	const MovementDashSkillModel& _model;
};

} // namespace rooftop
