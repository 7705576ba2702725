#pragma once

#include "base/maths/Curve.h"
#include "game/combat/DamageObject.h"
#include "game/skills/SkillModel.h"
#include "game/skills/active/AbstractActiveSkill.h"

namespace rooftop {

// Leaps at somebody, however high or deep he stands, and strikes. It needs a target.
struct AirStrikeModel final : ActiveSkillModel
{
	AnimatorTriggerInfo JumpPrepareAnimation;
	AnimatorTriggerInfo JumpAnimation; // lasts as long as the flight
	AnimatorTriggerInfo DamageAnimation;
	Curve JumpAcceleration = Curve::Steady(); // how much of the way is done
	DamageObject StrikeDamage;

	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(AirStrikeModel)
};

class AirStrikeSkill final : public AbstractActiveSkill
{
public:
	AirStrikeSkill(IUnit& unit, const AirStrikeModel& model, const IConfigProviderService& configs)
		: AbstractActiveSkill(unit, model, configs), _model(model) {}

private:
	void OnUse(ButtonState button) override;
	Flow<> SkillSequence() override;
	void FinalizeSkill() override;
	void AnimatorEventsListener(std::string_view event) override;

	Flow<> FlyTo(IUnit& target);

	const AirStrikeModel& _model;
};

} // namespace rooftop
