#pragma once

#include "game/skills/traversal/VaruJumpSkill.h"

namespace rooftop {

struct RuvedJumpSkillModel final : AbstractJumpSkillModel
{
	JumpAnimationData AirJump; // for jumps that begin in the air
	float AirJumpHeightMultiplier = 0;
	float AirJumpHorizontalMultiplier = 0;
	float MinimalSpeedForJump = 0; // the least speed ahead, also for a jump from standing
	float MaxSpeedForJump = 0;
	std::string ResetTriggerName;  // the trigger of an animation that may still wait to begin

	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(RuvedJumpSkillModel)
};

// Jumps to where the stick leads, also from the air. In his jump `EnableInputControls` means the reverse: with it the player
// can't steer in the air.
class RuvedJumpSkill final : public VaruJumpSkill
{
public:
	RuvedJumpSkill(IUnit& unit, const RuvedJumpSkillModel& model, const IConfigProviderService& configs)
		: VaruJumpSkill(unit, model, configs), _model(model) {}

private:
	void OnUse(ButtonState button) override;
	const JumpAnimationData& ChooseAnimations(bool isGrounded) const override;
	Vector3 TakeOffVelocity() override;
	bool IsSteered() const override { return !_model.EnableInputControls; }
	Vector2 Stick() const override;

	const RuvedJumpSkillModel& _model;
};

} // namespace rooftop
