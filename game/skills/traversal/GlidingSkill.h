#pragma once

#include "game/skills/traversal/JumpSkill.h"

namespace rooftop {

struct GlidingSkillModel final : JumpSkillModel
{
	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(GlidingSkillModel)
};

// Opens the wings: on the ground after a jump, in the air at once. From then on the movement lets the hero glide.
class GlidingSkill final : public JumpSkill
{
public:
	GlidingSkill(IUnit& unit, const GlidingSkillModel& model, const IConfigProviderService& configs)
		: JumpSkill(unit, model, configs) {}

private:
	Flow<> SkillSequence() override;
	void OnSkillComplete() override;
};

struct AltitudeReductionSkillModel final : ActiveSkillModel
{
	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(AltitudeReductionSkillModel)
};

// Does nothing itself, but gives the player a button. While the hero floats, the movement lowers him when it is held.
class AltitudeReductionSkill final : public AbstractActiveSkill
{
public:
	AltitudeReductionSkill(
		IUnit& unit, const AltitudeReductionSkillModel& model, const IConfigProviderService& configs)
		: AbstractActiveSkill(unit, model, configs) {}

	bool IsAvailable(std::string_view, ButtonState) override { return false; }

private:
	Flow<> SkillSequence() override { co_await NextFrame(); }
};

} // namespace rooftop
