#pragma once

#include "game/skills/SkillModel.h"
#include "game/skills/passive/AbstractPassiveSkill.h"
#include "game/skills/passive/StatChanges.h"
#include "game/units/StatOperation.h"

namespace rooftop {

class IActiveSkill;

// Changes the stats of one of the unit's skills, or of all, also of those that it gets meanwhile.
struct SetSkillStatsPassiveSkillModel : PassiveSkillModel
{
	std::shared_ptr<const ActiveSkillModel> ModifiedSkill;
	bool ApplyToAllSkills = false;
	List<StatOperationModel> Operations = Empty;

	std::shared_ptr<IPassiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(SetSkillStatsPassiveSkillModel)
};

class SetSkillStatsPassiveSkill : public AbstractPassiveSkill
{
public:
	SetSkillStatsPassiveSkill(IUnit& unit, const SetSkillStatsPassiveSkillModel& model)
		: AbstractPassiveSkill(unit, model), _model(model), _stats(model.Operations) {}

private:
	void EnableOnUnit() override;
	void DisableOnUnit() override;
	void Modify(IActiveSkill& skill) const;
	void Restore(IActiveSkill& skill) const;

	const SetSkillStatsPassiveSkillModel& _model;
	const StatChanges _stats;
};

} // namespace rooftop
