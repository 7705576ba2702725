/*
 * A jump carries the running speed over the stop that comes before the skill, waits for the first
 * animation, and then flies for a set time. Gravity runs alongside for as long as the skill does,
 * while Fly steers the hero and moves him on frame by frame. Derived jumps can replace the
 * sequence or Fly and still share JumpAhead and FlyOn.
 */
#include "game/skills/traversal/JumpSkill.h"

#include "engine/cameras/Camera.h"
#include "engine/scene/SceneObject.h"
#include "game/movement/ApplyGravityUntil.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/Makes.h"
#include "game/skills/steps/AirMotion.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitMotion.h"
#include "studio/maths/Vector2Utility.h"

#include <algorithm>

namespace rooftop {

DESCRIBE_DERIVED(JumpSkillModel, ActiveSkillModel, JumpBeginAnimation, JumpFlyAnimation, JumpVerticalVelocity,
	JumpForwardVelocity, IncreaseVelocityDuration, EnableInputControls, HorizontalVelocityRange, RotateSpeed,
	JoystickExtraSpeed)
MAKES(JumpSkillModel, JumpSkill)

void JumpSkill::OnBeforeUse(ButtonState) { _runningVelocity = Unit().Body().Velocity(); }

void JumpSkill::OnUse(ButtonState)
{
	Unit().Body().SetVelocity(_runningVelocity);
	StartSkillSequence();
}

Flow<> JumpSkill::SkillSequence()
{
	if (Unit().State().Attributes().Has(UnitAttribute::OnPillar))
		TurnToStick();
	co_await JumpAhead();
}

Flow<> JumpSkill::JumpAhead()
{
	co_await StartTrigger(_model.JumpBeginAnimation);
	const float duration = Unit().Animator().SetTrigger(_model.JumpFlyAnimation);
	// Gravity starts after the take-off has set the speed, and ends when IsRunning turns false.
	TakeOff(Unit(), _model.JumpVerticalVelocity, SpeedAhead());
	Meanwhile(ApplyGravityUntil(Unit(), [this] { return IsRunning(); }));
	co_await Fly(duration);
}

void JumpSkill::TurnToStick()
{
	Vector3 direction = Vector2Utility::ToVector3(Unit().State().StickDirection());
	// With the stick at rest the camera decides; its y is dropped so that a camera looking down
	// doesn't tilt the hero.
	if (const Camera* camera = Camera::FindMain(); camera && Vector2Utility::IsZero(direction))
		direction = Vector2Utility::SetYAxis(camera->Object().Forward(), 0);
	Unit().Body().SetForward(direction);
	Unit().State().Attributes().TryRemove(UnitAttribute::OnPillar);
}

float JumpSkill::SpeedAhead() const
{
	return _model.EnableInputControls ? GetSteeredSpeed(Unit(), _model.HorizontalVelocityRange) : _model.JumpForwardVelocity;
}

Flow<> JumpSkill::Fly(float duration)
{
	const Clock& clock = FrameLoop::Current().Time();
	// With an animation of 0.8 s and an IncreaseVelocityDuration of 0.5 s the flight takes 0.8 s.
	// At zero it still gets one frame, because the test includes the limit.
	const float longer = std::max(duration, _model.IncreaseVelocityDuration);
	for (float time = 0; time <= longer; time += clock.DeltaTime() * clock.TimeScale())
	{
		ResetSkinLookDirection(Unit());
		co_await NextUpdate();
		FlyOn();
	}
}

void JumpSkill::FlyOn()
{
	if (_model.EnableInputControls)
		SteerInAir(Unit(), Unit().State().MoveDirection(), _model.RotateSpeed, _model.JoystickExtraSpeed);
	FlyForward(Unit());
}

} // namespace rooftop
