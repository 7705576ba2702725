#pragma once

#include "game/skills/SkillModel.h"
#include "game/skills/active/AbstractActiveSkill.h"

namespace rooftop {

// One skill that stands for several others, which its unit has besides: the first that can do it.
struct OrderedSkillGroupModel : ActiveSkillModel
{
	List<std::shared_ptr<const ActiveSkillModel>> OrderedSkillModels = Empty; // of the group's own family

	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(OrderedSkillGroupModel)
};

class OrderedSkillGroupSkill : public AbstractActiveSkill
{
public:
	OrderedSkillGroupSkill(IUnit& unit, const OrderedSkillGroupModel& model, const IConfigProviderService& configs)
		: AbstractActiveSkill(unit, model, configs), _model(model) {}

	bool IsAvailable(std::string_view family, ButtonState button) override;
	bool HaveToSpendSkillEnergy() const override; // whether all that it stands for cost energy

private:
	void OnUse(ButtonState button) override;
	Flow<> SkillSequence() override;
	void FinalizeSkill() override { _availableSkill = {}; }

	const OrderedSkillGroupModel& _model;
	Ref<IActiveSkill> _availableSkill; // which could do it when somebody last asked
};

} // namespace rooftop
