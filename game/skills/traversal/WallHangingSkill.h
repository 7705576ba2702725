#pragma once

#include "base/maths/Vector3.h"
#include "game/skills/SkillModel.h"
#include "game/skills/active/AbstractActiveSkill.h"
#include "game/units/AnimatorTriggerInfo.h"

namespace rooftop {

class ICameraManager;
class IInputManager;
struct AbstractJumpSkillModel;

struct WallHangingSkillModel final : ActiveSkillModel
{
	AnimatorTriggerInfo StartLeftHangingAnimation;
	AnimatorTriggerInfo StartRightHangingAnimation;
	float HangingAnimationScale = 0.3f; // the share of these animations that is waited for
	float HangingTime = 0;              // seconds in all
	bool EnableAutoJump = false;        // he jumps off by himself as soon as the player steers
	std::shared_ptr<const AbstractJumpSkillModel> JumpSkill; // off the wall; a press of its button begins his time anew

	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(WallHangingSkillModel)
};

// Catches hold of a wall on his way down, with one hand after the other. When his time is up he falls on, past all walls.
class WallHangingSkill final : public AbstractActiveSkill
{
public:
	WallHangingSkill(IUnit& unit, const WallHangingSkillModel& model, const IConfigProviderService& configs,
		ICameraManager& cameras, IInputManager& input)
		: AbstractActiveSkill(unit, model, configs), _model(model), _cameras(cameras), _input(input) {}

private:
	void InitializeParameters(const SkillParameters& parameters) override;
	void OnUse(ButtonState button) override;
	Flow<> SkillSequence() override;
	void FinalizeSkill() override;

	void PrepareJump();
	Flow<> Hang(float duration);
	bool TryJump();

	const WallHangingSkillModel& _model;
	ICameraManager& _cameras;
	IInputManager& _input;
	Vector3 _wall; // the direction to the wall
	bool _isLeftHand = false;
	float _time = 0;
	Subscription _jumpButton;
};

} // namespace rooftop
