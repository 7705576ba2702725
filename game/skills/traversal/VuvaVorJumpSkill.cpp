/*
 * A jump that lasts until she is near the ground, or until a held button turns it into floating.
 * TryContinue takes in the button and sets a flag that breaks off both the flight and the landing.
 * The sequence clears that flag, checks the conditions and then either floats at once or jumps.
 */
#include "game/skills/traversal/VuvaVorJumpSkill.h"

#include "base/events/SignalBus.h"
#include "engine/physics/Physics.h"
#include "engine/scene/SceneObject.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/movement/MovementStats.h"
#include "game/skills/Makes.h"
#include "game/skills/steps/AirMotion.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitCondition.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitMotion.h"
#include "game/units/UnitSignals.h"

namespace rooftop {

DESCRIBE_DERIVED(VuvaVorJumpSkillModel, JumpSkillModel, JumpCondition, FloatInAirCondition, JumpLandingAnimation,
	LandingHeight, LandingTimeReduce)
MAKES(VuvaVorJumpSkillModel, VuvaVorJumpSkill)

bool VuvaVorJumpSkill::TryContinue(ButtonState button)
{
	// The flag lets the attribute be applied once in each use, however often the hold is reported.
	if (button == ButtonState::Hold && !_isButtonHeld)
	{
		_isButtonHeld = true;
		Unit().State().Attributes().TryApply(UnitAttribute::FloatInAir);
	}
	return false;
}

Flow<> VuvaVorJumpSkill::SkillSequence()
{
	// Cleared first, or a hold from the last use would end the new flight at once.
	_isButtonHeld = false;
	// A missing JumpCondition counts as passed, but a missing FloatInAirCondition as not passed,
	// so without either she simply jumps.
	if (_model.JumpCondition && !_model.JumpCondition->IsPassed(Unit()))
		co_return;
	if (_model.FloatInAirCondition && _model.FloatInAirCondition->IsPassed(Unit()))
		Unit().State().Attributes().TryApply(UnitAttribute::FloatInAir);
	else
		co_await JumpAhead();
}

Flow<> VuvaVorJumpSkill::Fly(float)
{
	// The given duration isn't used: nearness to the ground or the button decides.
	while (!_isButtonHeld && !IsAboveGround())
	{
		ResetSkinLookDirection(Unit());
		co_await NextUpdate();
		if (_model.EnableInputControls)
		{
			SteerInAir(Unit(), Unit().State().MoveDirection(), _model.RotateSpeed, _model.JoystickExtraSpeed);
			// Limited after the steering, so that the speed the stick adds can't take her past
			// RunSpeed.
			LimitHorizontalSpeed(Unit(), Unit().Movement().Settings().Stats.RunSpeed);
		}
		FlyForward(Unit());
	}
	if (!_isButtonHeld)
		co_await Land();
}

bool VuvaVorJumpSkill::IsAboveGround() const
{
	const IUnitBody& body = Unit().Body();
	// While she rises the ground is still close, and without this the jump would end as it begins.
	if (body.Velocity().y > 0)
		return false;
	const Ray down{body.ColliderCenter(), -body.Transform().Up()};
	// The ray starts in the middle of the body, so half its height is added. At a height of 1.8
	// and a LandingHeight of 0.2 it is 1.1 long and ends 0.2 below her feet.
	return body.IsGrounded()
		|| Physics::Current().CastRay(
			down, _model.LandingHeight + body.Height() / 2, {Unit().Movement().Settings().NotFlyableLayer});
}

// She only waits for the landing's animation if she jumped from standing.
Flow<> VuvaVorJumpSkill::Land()
{
	const Clock& clock = FrameLoop::Current().Time();
	const float duration = Unit().Animator().SetTrigger(_model.JumpLandingAnimation);
	const float wait = Unit().Body().HorizontalVelocity() == Vector3::Zero ? duration * _model.LandingTimeReduce : 0;
	// A wait of 0 still lets the loop run once, so a running jump also gets a frame of movement
	// before the landing is told.
	for (float time = 0; time <= wait && !_isButtonHeld; time += clock.DeltaTime() * clock.TimeScale())
	{
		ResetSkinLookDirection(Unit());
		co_await NextUpdate();
		Unit().Body().ApplyVelocity(clock.DeltaTime());
	}
	Unit().Events().Tell(UnitLandedSignal{Unit()});
}

} // namespace rooftop
