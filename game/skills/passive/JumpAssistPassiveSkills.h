#pragma once

#include "game/skills/SkillModel.h"

namespace rooftop {

struct AbstractJumpSkillModel;

// For heroes who jump the higher the longer their button was held. The button is let go for the player when holding it gains
// nothing more, and at an edge that the hero runs over.
struct JumpObserverPassiveSkillModel final : PassiveSkillModel
{
	std::shared_ptr<const AbstractJumpSkillModel> Jump;
	bool EnableEdgeAutoJump = false;
	float DistanceToEdge = 0;           // metres ahead
	float MinimalVelocityToAutoJump = 0; // metres a second

	std::shared_ptr<IPassiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(JumpObserverPassiveSkillModel)
};

// The hero jumps by himself wherever he runs over an edge.
struct ZuveruzoAutoJumpPassiveSkillModel final : PassiveSkillModel
{
	float MinimalVelocityToJump = 0; // metres a second
	float DistanceToEdgeToJump = 0;  // metres ahead
	std::shared_ptr<const ActiveSkillModel> JumpSkillModel;

	std::shared_ptr<IPassiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(ZuveruzoAutoJumpPassiveSkillModel)
};

} // namespace rooftop
