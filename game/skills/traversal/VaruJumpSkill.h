#pragma once

#include "base/maths/Vector3.h"
#include "game/skills/SkillModel.h"
#include "game/skills/active/AbstractActiveSkill.h"
#include "game/units/AnimatorTriggerInfo.h"

namespace rooftop {

struct GroundedAccelerationMovementSettings;

struct JumpAnimationData
{
	AnimatorTriggerInfo PushAnimation; // he leaves the ground when it has ended
	bool PlayTransition = false;
	AnimatorTriggerInfo TransitionToFlyAnimation;
	std::string LocomotionFallName; // played while he falls, if set
	int LocomotionFallIndex = 0;

	DESCRIBED(JumpAnimationData)
};

// A jump that gets the higher the longer its button was held. Speeds are metres a second, heights metres.
struct AbstractJumpSkillModel : ActiveSkillModel
{
	JumpAnimationData StandstillJump;
	JumpAnimationData MoveJump;
	JumpAnimationData WallLeftJump; // off a wall on his left
	JumpAnimationData WallRightJump;
	float VelocityToExit = 10; // when he rises more slowly, the jump ends and he falls
	float MinJumpHeight = 0;
	float MaxJumpHeight = 0;
	float HighJumpHoldTime = 0; // holding the button longer doesn't make the jump higher
	int AirJumps = 0;           // jumps that he may add in the air, until he stands or hangs on a wall

	bool EnableInputControls = false;
	float RotateSpeed = 0;           // degrees a second
	float JoystickExtraSpeed = 0.25f; // metres a second, added in each frame

	// Limits his horizontal speed in the air: `MaxSpeed` times `MaxJumpHeight`.
	std::shared_ptr<const GroundedAccelerationMovementSettings> AccelerateSettings;

	// The stick pushes him along the wall that he leaves.
	bool EnableStickBasedJumpDirection = false;
	float StickHorizontalSpeed = 0;

	DESCRIBED(AbstractJumpSkillModel)
};

struct VaruJumpSkillModel final : AbstractJumpSkillModel
{
	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(VaruJumpSkillModel)
};

// Jumps from the ground, off a wall, or in the air as often as `AirJumps` allows. The hero keeps the speed with which he ran
// ahead. The skill ends in the air.
class VaruJumpSkill : public AbstractActiveSkill
{
public:
	VaruJumpSkill(IUnit& unit, const AbstractJumpSkillModel& model, const IConfigProviderService& configs);

	bool IsAvailable(std::string_view family, ButtonState button) override;

protected:
	void OnBeforeUse(ButtonState button) override;
	void OnUse(ButtonState button) override;

	virtual const JumpAnimationData& ChooseAnimations(bool isGrounded) const;
	virtual Vector3 TakeOffVelocity(); // before it is turned to where he looks
	virtual bool IsSteered() const { return _model.EnableInputControls; }
	virtual Vector2 Stick() const;

	bool IsStandingStill() const;
	bool IsWallHanging() const { return _isWallHanging; }
	const Vector3& Momentum() const { return _momentum; }
	const JumpAnimationData& WallJump() const { return _isLeftWall ? _model.WallLeftJump : _model.WallRightJump; }
	float TakeOffSpeed() const;

private:
	void InitializeParameters(const SkillParameters& parameters) override;
	Flow<> SkillSequence() override;

	bool HasFoothold() const;
	Vector3 PushAlongWall() const;
	Flow<> Push(AnimatorTriggerInfo animation);
	Flow<> Rise();
	void Steer();
	void PushOffSurface();

	const AbstractJumpSkillModel& _model;
	int _airJumps = 0; // jumps in the air since he stood
	float _height = 0;
	bool _isLeftWall = false;
	bool _isWallHanging = false;
	Vector3 _momentum; // the speed with which he ran ahead on the ground
	Vector3 _wallPush;
	bool _isRising = false;
};

} // namespace rooftop
