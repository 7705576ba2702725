/*
 * Holds the hero on a wall until his time is up or he jumps off. Use stops him, changes the hand
 * and tells the jump skill which side the wall is on, before the sequence turns him to the wall
 * and starts the animation. After a part of that animation the hang counts `_time`, which a press
 * of the jump button sets back to 0. Each frame of the hang can also end in a jump that starts by
 * itself.
 */
#include "game/skills/traversal/WallHangingSkill.h"

#include "game/camera/ICameraManager.h"
#include "game/combat/ICombatManager.h"
#include "game/core/GameTime.h"
#include "game/movement/IInputManager.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/InputStates.h"
#include "game/skills/ActiveSkillExtensions.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/skills/Makes.h"
#include "game/skills/traversal/VaruJumpSkill.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "studio/maths/Vector2Utility.h"

namespace rooftop {

DESCRIBE_DERIVED(WallHangingSkillModel, ActiveSkillModel, StartLeftHangingAnimation, StartRightHangingAnimation,
	HangingAnimationScale, HangingTime, EnableAutoJump, JumpSkill)
MAKES(WallHangingSkillModel, WallHangingSkill)

void WallHangingSkill::InitializeParameters(const SkillParameters& parameters)
{
	// Without a given direction the wall is taken to be straight ahead.
	_wall = parameters.Direction.value_or(Unit().Body().Forward());
}

void WallHangingSkill::OnUse(ButtonState)
{
	Unit().Body().SetVelocity(Vector3::Zero);
	// Kept from one use to the next, so the first hang is with the left hand and the second with
	// the right.
	_isLeftHand = !_isLeftHand;
	if (_model.JumpSkill)
		PrepareJump();
	StartSkillSequence();
}

void WallHangingSkill::PrepareJump()
{
	SkillParameters jump;
	jump.IsLeftWall = _isLeftHand;
	// The jump gets its side already now, and TryJump passes the same side again when it starts
	// the jump itself.
	Unit().CombatManager().ActiveSkills().Get(*_model.JumpSkill).SetParameters(jump);
	// The handler holds this skill, so FinalizeSkill has to end the subscription. A press during
	// the first wait has no effect on the time, as Hang starts from 0 anyway.
	_jumpButton = _input.States().GetActionState(_model.JumpSkill->SkillFamily).OnSetState.Subscribe(
		[this](std::string_view, ButtonState state, float) {
			if (state == ButtonState::Press)
				_time = 0;
		});
}

Flow<> WallHangingSkill::SkillSequence()
{
	_cameras.SetCamera(CameraType::WallHanging);
	_changes.Apply(Unit(), UnitAttribute::WallHanging);
	Unit().Body().SetForward(_wall);
	const float duration = Unit().Animator().SetTrigger(
		_isLeftHand ? _model.StartLeftHangingAnimation : _model.StartRightHangingAnimation);
	co_await Seconds(duration * _model.HangingAnimationScale);
	co_await Hang(_model.HangingTime - duration * (1 - _model.HangingAnimationScale));
}

Flow<> WallHangingSkill::Hang(float duration)
{
	// If the duration is 0 or less, no jump is tried and the wall is blocked for him straight
	// away.
	for (_time = 0; _time < duration; _time += FrameTime())
	{
		if (TryJump())
			co_return;
		co_await NextFrame();
	}
	if (!Unit().State().IsOnGround())
		Unit().State().Attributes().TryApply(UnitAttribute::WallHangingBlocked); // taken away when he has fallen
}

bool WallHangingSkill::TryJump()
{
	// Asked again in each frame of the hang, so a stick that is already tilted makes him jump in
	// the first one.
	if (!_model.EnableAutoJump || !_model.JumpSkill || Vector2Utility::IsZero(Unit().State().StickDirection()))
		return false;
	SkillParameters parameters;
	parameters.IsLeftWall = _isLeftHand;
	IActiveSkill& jump = Unit().CombatManager().ActiveSkills().Get(*_model.JumpSkill);
	// Kept in a local until the method returns, so it spans both the start of the jump and the
	// interruption of this skill.
	const Subscription end = GiveWay(*this, jump);
	jump.Use(ButtonState::None, parameters);
	Interrupt();
	return true;
}

void WallHangingSkill::FinalizeSkill()
{
	_jumpButton.End();
	Unit().Body().SetVelocity(Vector3::Zero);
}

} // namespace rooftop
