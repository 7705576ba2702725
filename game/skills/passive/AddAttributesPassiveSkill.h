/*
 * Gives a unit a list of attributes while the skill is active. They go through `_changes`, so the
 * base class takes them back without a `DisableOnUnit` here.
 */
#pragma once

#include "game/skills/SkillModel.h"
#include "game/skills/passive/AbstractPassiveSkill.h"
#include "game/units/UnitAttribute.h"

namespace rooftop {

struct AddAttributesModel : PassiveSkillModel
{
	List<UnitAttribute> Attributes = Empty;

	std::shared_ptr<IPassiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(AddAttributesModel)
};

class AddAttributesPassiveSkill : public AbstractPassiveSkill
{
public:
	AddAttributesPassiveSkill(IUnit& unit, const AddAttributesModel& model)
		: AbstractPassiveSkill(unit, model), _model(model) {}

private:
	void EnableOnUnit() override { _changes.Apply(Unit(), _model.Attributes.Items()); }
	// Without this, a unit revived meanwhile would stay without the attributes.
	void Renew() override { EnableOnUnit(); }

	const AddAttributesModel& _model;
};

} // namespace rooftop
