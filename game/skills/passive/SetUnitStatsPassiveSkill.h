/*
 * Declares a passive skill that changes the stats of the unit itself, with the model that lists
 * the changes.
 */
#pragma once

#include "game/skills/SkillModel.h"
#include "game/skills/passive/AbstractPassiveSkill.h"
#include "game/skills/passive/StatChanges.h"
#include "game/units/StatOperation.h"

namespace rooftop {

struct SetUnitStatsPassiveSkillModel : PassiveSkillModel
{
	// The order between sums and factors in this list doesn't matter, since StatChanges applies
	// the sums first.
	List<StatOperationModel> Stats = Empty;

	std::shared_ptr<IPassiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(SetUnitStatsPassiveSkillModel)
};

class SetUnitStatsPassiveSkill : public AbstractPassiveSkill
{
public:
	SetUnitStatsPassiveSkill(IUnit& unit, const SetUnitStatsPassiveSkillModel& model)
		: AbstractPassiveSkill(unit, model), _stats(model.Stats) {}

private:
	void EnableOnUnit() override;
	void DisableOnUnit() override;

	// Built once and kept as long as the skill, because removing needs the same decorators that
	// were added.
	const StatChanges _stats;
};

} // namespace rooftop
