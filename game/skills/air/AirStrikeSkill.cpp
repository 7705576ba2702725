/*
 * Leaps at a target in a straight line that is bent towards him as he moves, then strikes. Flight
 * and blow are separate: the coroutine moves the body, and a hit event of the animator sends the
 * damage. Without a target the use is interrupted before the sequence starts.
 */
#include "game/skills/air/AirStrikeSkill.h"

#include "engine/scene/SceneObject.h"
#include "game/core/GameTime.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/skills/Makes.h"
#include "game/skills/TargetPositionProvider.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAnimatorUtility.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitGeometry.h"
#include "studio/maths/Vector2Utility.h"

#include <algorithm>

namespace rooftop {

DESCRIBE_DERIVED(AirStrikeModel, ActiveSkillModel, JumpPrepareAnimation, JumpAnimation, DamageAnimation, JumpAcceleration,
	StrikeDamage)
MAKES(AirStrikeModel, AirStrikeSkill)

void AirStrikeSkill::OnUse(ButtonState)
{
	if (!FoundTarget())
		return Interrupt();
	TryInitTarget(FoundTarget());
	StartSkillSequence();
}

Flow<> AirStrikeSkill::SkillSequence()
{
	Unit().State().Attributes().TryRemove(UnitAttribute::WallRunning);
	Unit().Movement().LookAtTarget(Target()->Body().Position(), true);
	co_await StartTrigger(_model.JumpPrepareAnimation);
	// If the target was lost during the preparation, the flight is left out and the strike plays
	// on the spot.
	if (Target())
		co_await FlyTo(*Target());
	co_await StartTrigger(_model.DamageAnimation);
}

// Flies until both bodies touch. On the way the unit looks up or down at the target, and levels out.
Flow<> AirStrikeSkill::FlyTo(IUnit& target)
{
	IUnitBody& body = Unit().Body();
	TargetPositionProvider goal(target.Body().Transform());
	const float gap = BothRadii(Unit(), target);
	const Vector3 start = body.Position();
	const float duration = Unit().Animator().SetTrigger(_model.JumpAnimation);
	for (float time = 0; time < duration;)
	{
		time += FrameTime();
		const float part = _model.JumpAcceleration.Evaluate(std::min(time / duration, 1.0f));
		const Vector3 feet = goal.Position();
		// Aims beside the target, on the side of the start, so that the bodies touch instead of
		// overlapping.
		const Vector3 aim = feet + Vector2Utility::SetYAxis(start - feet, 0).Normalized() * gap;
		body.ForceMoveTo(Lerp(start, aim, part));
		const Vector3 place = body.Position();
		// The height looked at shifts from the target's feet to the unit's own. With the feet 4
		// metres above the unit, it looks at a point 2 metres up when the share is 0, and straight
		// ahead when it is 0.5.
		const Vector3 look = Vector3(feet.x, Lerp(feet.y, place.y, part + 0.5f), feet.z) - place;
		// A zero vector has no direction to turn to.
		if (look != Vector3::Zero)
			body.Transform().SetRotation(Quaternion::Look(look));
		co_await NextFrame();
	}
}

void AirStrikeSkill::AnimatorEventsListener(std::string_view event)
{
	if (event == AnimatorEventsConfig::CheckForHit && Target())
		SendDamage(*Target(), _model.StrikeDamage);
}

void AirStrikeSkill::FinalizeSkill()
{
	Unit().Body().SetForward(Unit().Body().Forward()); // upright again, if the flight was interrupted
	Unit().Body().SetVelocity(Vector3::Zero);
}

} // namespace rooftop
