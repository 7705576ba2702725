#pragma once

#include "base/maths/Vector3.h"
#include "game/skills/SkillModel.h"
#include "game/skills/active/AbstractActiveSkill.h"
#include "game/units/AnimatorTriggerInfo.h"

namespace rooftop {

struct BeginWallRunningSkillModel final : ActiveSkillModel
{
	float HorizontalDirectionFactor = 0; // whoever comes less steeply up than this runs along the wall,
	float UpMovementFactor = 0;          // and whoever comes straighter at it than this runs up

	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(BeginWallRunningSkillModel)
};

// Turns the hero's speed into a speed along the wall. The movement starts this skill, and then runs on.
class BeginWallRunningSkill final : public AbstractActiveSkill
{
public:
	BeginWallRunningSkill(
		IUnit& unit, const BeginWallRunningSkillModel& model, const IConfigProviderService& configs)
		: AbstractActiveSkill(unit, model, configs), _model(model) {}

private:
	void OnBeforeUse(ButtonState button) override;
	Flow<> SkillSequence() override;
	void FinalizeSkill() override;
	Vector3 GetVelocityDirection(const Vector3& wallNormal) const;

	const BeginWallRunningSkillModel& _model;
	Vector3 _velocity; // the velocity before the skill
};

struct WallRunningJumpSettings
{
	Vector2 AngleRange; // degrees from straight up; above 0 to his left, as he faces the wall
	List<AnimatorTriggerInfo> Animations = Empty; // one of them is drawn

	DESCRIBED(WallRunningJumpSettings)
};

struct WallRunningJumpSkillModel final : ActiveSkillModel
{
	float JumpForce = 0;    // metres a second, at least
	float MaxJumpForce = 0;
	bool SimplifyJumpUpAngle = false; // when he jumps onto a roof, he always jumps as if straight up
	List<WallRunningJumpSettings> JumpConfigurations = Empty;
	List<WallRunningJumpSettings> BackflipConfigurations = Empty;

	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(WallRunningJumpSkillModel)
};

// Jumps off the wall that the hero runs on, in the given direction. The movement lets him fall while the animation plays.
class WallRunningJumpSkill final : public AbstractActiveSkill
{
public:
	WallRunningJumpSkill(IUnit& unit, const WallRunningJumpSkillModel& model, const IConfigProviderService& configs)
		: AbstractActiveSkill(unit, model, configs), _model(model) {}

private:
	void InitializeParameters(const SkillParameters& parameters) override;
	void OnBeforeUse(ButtonState button) override;
	void OnUse(ButtonState button) override;
	Flow<> SkillSequence() override;

	void TakeOff();
	const WallRunningJumpSettings* FindJump(float angle) const;

	const WallRunningJumpSkillModel& _model;
	Vector3 _direction;
	bool _isBackflip = false;
	bool _isOntoRoof = false;
	float _force = 0;
	float _speed = 0; // the speed before the jump
};

} // namespace rooftop
