#pragma once

#include "game/skills/SkillModel.h"
#include "game/skills/active/AbstractActiveSkill.h"

namespace rooftop {

struct WebSwingingSkillModel;

struct ReleaseWebSwingJumpSkillModel final : ActiveSkillModel
{
	std::shared_ptr<const WebSwingingSkillModel> WebSwingingSkill; // the unit flies off as this skill does
	float Angle = 0;    // the swing's angle, in degrees
	float Velocity = 0; // the swing's speed ahead

	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(ReleaseWebSwingJumpSkillModel)
};

// Flies off as if the hero had just let go of a web.
class ReleaseWebSwingJumpSkill final : public AbstractActiveSkill
{
public:
	ReleaseWebSwingJumpSkill(
		IUnit& unit, const ReleaseWebSwingJumpSkillModel& model, const IConfigProviderService& configs)
		: AbstractActiveSkill(unit, model, configs), _model(model) {}

private:
	Flow<> SkillSequence() override;

	const ReleaseWebSwingJumpSkillModel& _model;
};

} // namespace rooftop
