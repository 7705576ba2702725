#pragma once

#include "game/skills/SkillModel.h"
#include "game/skills/active/AbstractActiveSkill.h"
#include "game/units/AnimatorTriggerInfo.h"

namespace rooftop {

class IDistrictLockersStorage;

// Out of a place where nobody may stay. Speeds are metres a second.
struct LeavingSkillModel : ActiveSkillModel
{
	AnimatorTriggerInfo JumpBeginAnimation; // he leaps when it has ended
	AnimatorTriggerInfo JumpFlyAnimation;   // as long as the leap, at least
	float JumpVerticalVelocity = 0;
	float JumpForwardVelocity = 0;
	float IncreaseVelocityDuration = 0;     // seconds until he is that fast, and of the leap

	DESCRIBED(LeavingSkillModel)
};

class LeavingSkill : public AbstractActiveSkill
{
public:
	// Its button is that of an ordinary jump, so it waits until it is needed.
	bool IsAvailable(std::string_view family, ButtonState button) override
	{
		return CanBegin(family, button) && IsThere();
	}

protected:
	LeavingSkill(IUnit& unit, const LeavingSkillModel& model, const IConfigProviderService& configs)
		: AbstractActiveSkill(unit, model, configs), _model(model) {}

	virtual bool IsThere() const = 0; // where nobody may stay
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

// Out of the water, to the nearest place where the player may begin.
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

// Out of a district that is locked, straight away from its middle.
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
