/*
 * Pulls the unit through the air to an enemy and strikes him. The sequence shoots the web, plays
 * the preparation, flies for as long as the jump animation lasts and then plays the strike, whose
 * event sends the damage. The flight sets position and rotation directly each frame, so
 * FinalizeSkill has to set the body upright and stop it.
 */
#include "game/skills/webs/AirWebStrikeSkill.h"

#include "engine/scene/SceneObject.h"
#include "game/core/GameTime.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/Makes.h"
#include "game/skills/webs/ShootWeb.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAnimatorUtility.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitGeometry.h"
#include "game/units/UnitSkin.h"
#include "studio/maths/Vector2Utility.h"

namespace rooftop {

DESCRIBE_DERIVED(AirWebStrikeModel, ActiveSkillModel, JumpPrepareAnimation, JumpAnimation, DamageAnimation, JumpAcceleration,
	StrikeDamage, WebLifetime)
MAKES(AirWebStrikeModel, AirWebStrikeSkill)

Flow<> AirWebStrikeSkill::SkillSequence()
{
	if (!Target())
	{
		Interrupt();
		co_return;
	}
	// Without a chest bone there is no web, but the flight goes on.
	if (SceneObject* chest = Target()->Skin().GetBone(HumanBone::Chest))
		ShootWeb(_webs, Unit(), HumanBone::RightHand, *chest, _model.WebLifetime);
	Unit().State().Attributes().TryRemove(UnitAttribute::WallRunning);
	LookAt(Target()->Body().Position());
	co_await StartTrigger(_model.JumpPrepareAnimation);
	co_await Fly(Unit().Animator().SetTrigger(_model.JumpAnimation));
	co_await StartTrigger(_model.DamageAnimation);
}

Flow<> AirWebStrikeSkill::Fly(float duration)
{
	const Vector3 start = Unit().Body().Position();
	for (float time = 0; time <= duration && Target();)
	{
		co_await NextFrame();
		// The target can vanish during the wait, and the code below needs it.
		if (!Target())
			co_return;
		time += FrameTime();
		// A duration of zero counts as finished, which avoids a division by zero.
		const float part = Clamp01(_model.JumpAcceleration.Evaluate(duration > 0 ? time / duration : 1));
		// The start stays fixed while the goal is computed anew, so the flight follows an enemy
		// who moves.
		Unit().Body().ForceMoveTo(Lerp(start, TargetPosition(), part));
		const Vector3 enemy = Target()->Body().Position();
		// The gaze levels out before arrival. With the enemy at height 0, the unit at 4 and a part
		// of 0.25, it looks at height 3; from a part of 0.5 on it looks straight ahead.
		LookAt(Vector2Utility::SetYAxis(enemy, Lerp(enemy.y, Unit().Body().Position().y, Clamp01(part + 0.5f))));
	}
}

Vector3 AirWebStrikeSkill::TargetPosition() const
{
	const Vector3 enemy = Target()->Body().Position();
	const Vector3 way = Vector2Utility::SetYAxis(enemy - Unit().Body().Position(), 0);
	// Stops short by both radii along the ground, at the enemy's own height, so that the bodies
	// touch and do not overlap.
	return enemy - way.Normalized() * BothRadii(Unit(), *Target());
}

void AirWebStrikeSkill::LookAt(const Vector3& place) const
{
	// At the place itself there is no direction to look in, so the rotation stays.
	if (const Vector3 way = place - Unit().Body().Position(); way.Normalized() != Vector3::Zero)
		Unit().Body().Transform().SetRotation(Quaternion::Look(way));
}

void AirWebStrikeSkill::AnimatorEventsListener(std::string_view event)
{
	if (event == AnimatorEventsConfig::CheckForHit && Target())
		SendDamage(*Target(), _model.StrikeDamage);
}

void AirWebStrikeSkill::FinalizeSkill()
{
	Unit().Body().SetForward(Unit().Body().Forward()); // turns the body upright again
	Unit().Body().SetVelocity(Vector3::Zero);
}

} // namespace rooftop
