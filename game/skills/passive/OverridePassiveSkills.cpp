/*
 * Overrides one figure of a unit while a skill is on: its run speed or its limit of health. The
 * speed is set through `_changes`, so that class has no DisableOnUnit of its own. The health skill
 * writes a limit on both occasions, and SetLimit carries the loss over from the old limit to the
 * new one.
 */
#include "game/skills/passive/OverridePassiveSkills.h"

#include "base/maths/Saturate.h"
#include "game/movement/IUnitMovement.h"
#include "game/skills/Makes.h"
#include "game/skills/passive/AbstractPassiveSkill.h"
#include "game/units/IHealthSystem.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitState.h"

#include <algorithm>

namespace rooftop {

namespace {

struct RunSpeedOfUnit
{
	float Get(const IUnit& unit) const { return unit.Movement().RunSpeed(); }
	void Set(IUnit& unit, float speed) const { unit.Movement().SetRunSpeed(speed); }
};

class SetMaxMovementSpeedPassiveSkill final : public AbstractPassiveSkill
{
public:
	SetMaxMovementSpeedPassiveSkill(IUnit& unit, const SetMaxMovementSpeedPassiveSkillModel& model)
		: AbstractPassiveSkill(unit, model), _model(model) {}

private:
	void EnableOnUnit() override
	{
		// MaxSpeed is authored for a scale of 1: with 6 and a scale of 1.5 the unit runs at 9.
		const float speed = _model.MaxSpeed * Unit().Movement().SpeedScale();
		_changes.Set(RunSpeedOfUnit(), Unit(), speed);
		Unit().Movement().SetCachedGroundedSpeed(speed);
	}

	const SetMaxMovementSpeedPassiveSkillModel& _model;
};

class HealthUpdatePassiveSkill final : public AbstractPassiveSkill
{
public:
	HealthUpdatePassiveSkill(IUnit& unit, const HealthUpdatePassiveSkillModel& model)
		: AbstractPassiveSkill(unit, model), _model(model) {}

private:
	void EnableOnUnit() override { SetLimit(_model.ChangedHealth); }
	void DisableOnUnit() override { SetLimit(_model.BaseHealth); }

	void SetLimit(int limit) const
	{
		// Both figures are read before Init, since the loss must be measured against the old
		// limit.
		const int health = Unit().Health().CurrentHp();
		const int missing = SaturatedSubtract(Unit().Health().MaxHp(), health);
		Unit().Health().Init(limit);
		// 250 of 400 is a loss of 150, so a limit of 600 gives 450. Back from 600 to 400 with 100
		// left, the loss of 500 would end below zero, so 1 is kept. Health of 0 or less stays as
		// it is, so a dead unit isn't revived.
		Unit().State().SetHealth(health > 0 ? std::max(SaturatedSubtract(limit, missing), 1) : health);
	}

	const HealthUpdatePassiveSkillModel& _model;
};

} // namespace

DESCRIBE_DERIVED(SetMaxMovementSpeedPassiveSkillModel, PassiveSkillModel, MaxSpeed)
MAKES(SetMaxMovementSpeedPassiveSkillModel, SetMaxMovementSpeedPassiveSkill)
DESCRIBE_DERIVED(HealthUpdatePassiveSkillModel, PassiveSkillModel, BaseHealth, ChangedHealth)
MAKES(HealthUpdatePassiveSkillModel, HealthUpdatePassiveSkill)

} // namespace rooftop
