#pragma once

#include "base/maths/Vector3.h"
#include "game/skills/SkillModel.h"
#include "game/skills/active/AbstractActiveSkill.h"
#include "game/units/AnimatorTriggerInfo.h"

namespace rooftop {

// A plain jump. Speeds are metres a second, and come on top of how fast the hero runs.
struct JumpSkillModel : ActiveSkillModel
{
	AnimatorTriggerInfo JumpBeginAnimation; // he jumps when it has ended
	AnimatorTriggerInfo JumpFlyAnimation;
	float JumpVerticalVelocity = 0;
	float JumpForwardVelocity = 0;
	float IncreaseVelocityDuration = 0; // seconds of the jump, if the animation isn't longer

	// The player steers in the air. His stick also decides how fast the hero jumps ahead: y if it leads there, x if it doesn't.
	bool EnableInputControls = false;
	Vector2 HorizontalVelocityRange;
	float RotateSpeed = 0;        // degrees a second
	float JoystickExtraSpeed = 0; // metres a second, added in each frame

	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(JumpSkillModel)
};

// Ends in the air or on the ground: falling and landing are the movement's part. Jumps that take off like this one derive from
// it, and their models from its model.
class JumpSkill : public AbstractActiveSkill
{
public:
	JumpSkill(IUnit& unit, const JumpSkillModel& model, const IConfigProviderService& configs)
		: AbstractActiveSkill(unit, model, configs), _model(model) {}

	bool IsAvailable(std::string_view family, ButtonState button) override { return CanBegin(family, button); }

protected:
	Flow<> SkillSequence() override;
	Flow<> JumpAhead(); // in the direction that the hero looks

	// Flies from the take-off to the end. `duration` is the animation's length in seconds.
	virtual Flow<> Fly(float duration);
	void FlyOn(); // to be called in each frame

private:
	void OnBeforeUse(ButtonState button) override;
	void OnUse(ButtonState button) override;

	void TurnToStick();
	float SpeedAhead() const;

	const JumpSkillModel& _model;
	Vector3 _runningVelocity; // the velocity before the jump, which stops the unit first
};

} // namespace rooftop
