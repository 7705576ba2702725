#pragma once

#include "game/skills/SkillModel.h"
#include "game/skills/active/AbstractActiveSkill.h"
#include "game/units/AnimatorTriggerInfo.h"

namespace rooftop {

class IDistrictLockersStorage;

// Leaps out of a place where nobody may stay. Speeds are metres a second.
struct LeavingSkillModel : ActiveSkillModel
{
	AnimatorTriggerInfo JumpBeginAnimation; // he leaps when it has ended
	AnimatorTriggerInfo JumpFlyAnimation;   // the leap lasts as long as this, or longer
	float JumpVerticalVelocity = 0;
	float JumpForwardVelocity = 0;
	float IncreaseVelocityDuration = 0;     // seconds of the leap, in which he reaches that speed

	DESCRIBED(LeavingSkillModel)
};

class LeavingSkill : public AbstractActiveSkill
{
public:
	// Its button is that of the ordinary jump. It is only available in such a place.
	bool IsAvailable(std::string_view family, ButtonState button) override
	{
		return CanBegin(family, button) && IsThere();
	}

protected:
	LeavingSkill(IUnit& unit, const LeavingSkillModel& model, const IConfigProviderService& configs)
		: AbstractActiveSkill(unit, model, configs), _model(model) {}

	virtual bool IsThere() const = 0; // whether the hero is in such a place
	virtual Vector3 FindWayOut() const = 0;

private:
	Flow<> SkillSequence() override;
	Flow<> Leap(float duration);

	const LeavingSkillModel& _model;
};

struct LeaveWaterSkillModel final : LeavingSkillModel
{
	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(LeaveWaterSkillModel)
};

// Leaps out of the water, to the nearest place where the player may begin.
class LeaveWaterSkill final : public LeavingSkill
{
public:
	LeaveWaterSkill(IUnit& unit, const LeaveWaterSkillModel& model, const IConfigProviderService& configs)
		: LeavingSkill(unit, model, configs) {}

private:
	bool IsThere() const override;
	Vector3 FindWayOut() const override;
};

struct LeaveFromDistrictLockerSkillModel final : LeavingSkillModel
{
	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(LeaveFromDistrictLockerSkillModel)
};

// Leaps out of a locked district, straight away from its middle.
class LeaveFromDistrictLockerSkill final : public LeavingSkill
{
public:
	LeaveFromDistrictLockerSkill(IUnit& unit, const LeaveFromDistrictLockerSkillModel& model,
		const IConfigProviderService& configs, const IDistrictLockersStorage& lockers)
		: LeavingSkill(unit, model, configs), _lockers(lockers) {}

private:
	bool IsThere() const override;
	Vector3 FindWayOut() const override;

	const IDistrictLockersStorage& _lockers;
};

} // namespace rooftop
