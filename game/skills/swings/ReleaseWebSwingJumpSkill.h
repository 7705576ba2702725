#pragma once

#include "game/skills/SkillModel.h"
#include "game/skills/active/AbstractActiveSkill.h"

namespace rooftop {

struct WebSwingingSkillModel;

struct ReleaseWebSwingJumpSkillModel final : ActiveSkillModel
{
	std::shared_ptr<const WebSwingingSkillModel> WebSwingingSkill; // whose release it is
	float Angle = 0;    // of the swing, in degrees
	float Velocity = 0; // of the swing, ahead

	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(ReleaseWebSwingJumpSkillModel)
};

// Flies off as if he had just let go of a web.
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
