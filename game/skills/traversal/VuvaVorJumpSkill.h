#pragma once

#include "game/skills/traversal/JumpSkill.h"

namespace rooftop {

class IUnitCondition;

struct VuvaVorJumpSkillModel final : JumpSkillModel
{
	Owned<IUnitCondition> JumpCondition;       // if it doesn't hold, nothing happens
	Owned<IUnitCondition> FloatInAirCondition; // if it holds, she floats at once
	AnimatorTriggerInfo JumpLandingAnimation;
	float LandingHeight = 0.2f;   // metres above the ground
	float LandingTimeReduce = 0;  // the share of the landing that she waits for, after a jump from standing

	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(VuvaVorJumpSkillModel)
};

// Lasts until she lands. Whoever holds the button lets her float in the air.
class VuvaVorJumpSkill final : public JumpSkill
{
public:
	VuvaVorJumpSkill(IUnit& unit, const VuvaVorJumpSkillModel& model, const IConfigProviderService& configs)
		: JumpSkill(unit, model, configs), _model(model) {}

	bool TryContinue(ButtonState button) override;

private:
	Flow<> SkillSequence() override;
	Flow<> Fly(float duration) override;
	Flow<> Land();
	bool IsAboveGround() const;

	const VuvaVorJumpSkillModel& _model;
	bool _isButtonHeld = false;
};

} // namespace rooftop
