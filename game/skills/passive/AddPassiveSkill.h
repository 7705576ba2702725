#pragma once

#include "game/skills/SkillModel.h"
#include "game/skills/active/AbstractActiveSkill.h"

namespace rooftop {

// Gives the unit a passive skill. If the unit has it, it begins anew.
struct AddPassiveSkillModel final : ActiveSkillModel
{
	std::shared_ptr<const PassiveSkillModel> PassiveSkill;

	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(AddPassiveSkillModel)
};

class AddPassiveSkill final : public AbstractActiveSkill
{
public:
	AddPassiveSkill(IUnit& unit, const AddPassiveSkillModel& model, const IConfigProviderService& configs)
		: AbstractActiveSkill(unit, model, configs), _model(model) {}

private:
	Flow<> SkillSequence() override;

	const AddPassiveSkillModel& _model;
};

} // namespace rooftop
