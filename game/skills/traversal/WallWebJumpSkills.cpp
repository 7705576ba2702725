/*
 * Pulls the hero up a wall to the height of a goal, in an order that the base class fixes: webs,
 * take-off, rise, flight animation, arrival. The derived skills supply the take-off velocity and
 * the arrival, one going on along the wall and the other pushing him over the edge of the roof.
 * The rise and gravity run beside the sequence, which learns from `_isRising` when the height is
 * reached.
 */
#include "game/skills/traversal/WallWebJumpSkills.h"

#include "base/Errors.h"
#include "base/text/Format.h"
#include "engine/scene/SceneObject.h"
#include "game/camera/ICameraManager.h"
#include "game/core/GameTime.h"
#include "game/movement/ApplyGravityUntil.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/Makes.h"
#include "game/skills/steps/AirMotion.h"
#include "game/skills/webs/ShootWeb.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitLayers.h"
#include "studio/maths/Vector2Utility.h"

#include <algorithm>

namespace rooftop {

DESCRIBE_DERIVED(WallWebJumpSkillModel, ActiveSkillModel, WebLifetime, WebHandleOffset, ZipConfig, MinimalYSpeed)
DESCRIBE_DERIVED(WallRunningSimplyJumpWebSkillModel, WallWebJumpSkillModel, MinimalHeightOverTargetPoint)
MAKES(WallRunningSimplyJumpWebSkillModel, WallRunningSimplyJumpWebSkill)
DESCRIBE_DERIVED(WallRunningWebJumpSkillModel, WallWebJumpSkillModel, PushToRoofForce, ResetForwardDuration,
	MinimalHeightOverRoof)
MAKES(WallRunningWebJumpSkillModel, WallRunningWebJumpSkill)

// --- What both do

void WallWebJumpSkill::InitializeParameters(const SkillParameters& parameters)
{
	// Both values are needed for the webs and the way, so the skill refuses to start with one
	// missing, before the old goal is touched.
	if (!parameters.Point || !parameters.Normal)
		throw ArgumentException(Format("Wrong incoming arguments for skill {0}", TypeName()), "parameters");
	_goal = *parameters.Point;
	_wallNormal = *parameters.Normal;
}

void WallWebJumpSkill::OnUse(ButtonState)
{
	_changes.UseLayer(Unit(), LayerName::OutOfStage);
	_changes.Apply(Unit(), UnitAttribute::BlockAirControls);
	Unit().State().Attributes().TryRemove(UnitAttribute::WallRunning);
	StartSkillSequence();
}

Flow<> WallWebJumpSkill::SkillSequence()
{
	const WebZipConfig& zip = _model.ZipConfig;
	// With a shooting animation he stays on the wall until it has ended, and takes off afterwards.
	if (zip.HasShootAnimation)
	{
		ShootWebs();
		co_await StartTrigger(zip.WebShootAniamtion);
	}
	Unit().Animator().SetAnimatorFloat("WebZipState", 0);
	Unit().Body().SetVelocity(TakeOffVelocity());
	// Set before the rise starts, because Rise clears it at once if he is already high enough. The
	// other way round, the sequence would wait forever.
	_isRising = true;
	Meanwhile(Rise());
	Meanwhile(ApplyGravityUntil(Unit(), [this] { return IsRunning(); }));
	// The roof jump answers with the opposite of HasShootAnimation, so its webs are shot once,
	// either before the take-off or here.
	if (ShootsWhileJumping())
		ShootWebs();
	if (!zip.JumpAniamtion.ParameterName.empty())
		co_await StartTrigger(zip.JumpAniamtion);
	ShowFlight();
	// If the jump animation outlasted the rise, this goes straight on.
	co_await Until([this] { return !_isRising; });
	co_await Arrive();
}

void WallWebJumpSkill::ShootWebs()
{
	// For a normal of (0, 0, -1) and an offset of 0.5 this is (0.5, 0, 0), so the two webs stick
	// one metre apart with the goal between them.
	const Vector3 right = Cross(_wallNormal, Vector3::Up) * _model.WebHandleOffset; // as he faces the wall
	ShootWeb(_webs, Unit(), HumanBone::LeftHand, _goal - right, _model.WebLifetime);
	ShootWeb(_webs, Unit(), HumanBone::RightHand, _goal + right, _model.WebLifetime);
}

Flow<> WallWebJumpSkill::Rise()
{
	IUnitBody& body = Unit().Body();
	// Height alone counts here, not how far he is from the goal sideways.
	while (body.Position().y < _goal.y)
	{
		co_await NextUpdate();
		const Vector3 velocity = body.Velocity();
		// Gravity pulls at him all the while. A MinimalYSpeed above 0 makes sure that he still
		// gets to the goal's height: at a minimum of 3, a rise of 1 metre a second becomes 3.
		body.SetVelocity(Vector2Utility::SetYAxis(velocity, std::max(velocity.y, _model.MinimalYSpeed)));
		// Comes before the move, so that the corrected velocity already counts in this frame.
		KeepToWall();
		body.ApplyVelocity(FrameTime());
	}
	_isRising = false;
}

void WallWebJumpSkill::ShowFlight()
{
	const WebZipConfig& zip = _model.ZipConfig;
	if (zip.FlyStyle.empty())
		return;
	// The number is set before the trigger, so it is there when the style starts. A style called
	// "Fly" uses "FlyId" for it.
	Unit().Animator().SetAnimatorInt(AnimatorKey(zip.FlyStyle + "Id"), zip.FlyStyleId);
	Unit().Animator().ToggleTrigger(AnimatorKey(zip.FlyStyle));
}

// --- Up the wall

void WallRunningSimplyJumpWebSkill::OnUse(ButtonState button)
{
	Unit().State().Attributes().TryApply(UnitAttribute::WallRunningJump); // taken away when he runs on a wall again
	WallWebJumpSkill::OnUse(button);
}

Vector3 WallRunningSimplyJumpWebSkill::TakeOffVelocity() const
{
	// From a height of 4 to a goal at 12 with 1 metre to spare, the speed is asked for a rise of 9
	// metres.
	const float height = Goal().y - Unit().Body().Position().y + _model.MinimalHeightOverTargetPoint;
	return Vector3::Up * GetSpeedToRise(Unit(), height);
}

void WallRunningSimplyJumpWebSkill::KeepToWall()
{
	// Takes away any speed into the wall or off it, and leaves that along it.
	Unit().Body().SetVelocity(ProjectOnPlane(Unit().Body().Velocity(), WallNormal()));
}

Flow<> WallRunningSimplyJumpWebSkill::Arrive()
{
	// Gives back the attribute that the base class removed on use, so that he runs on.
	Unit().State().Attributes().TryApply(UnitAttribute::WallRunning);
	co_return;
}

// --- Onto the roof

Vector3 WallRunningWebJumpSkill::TakeOffVelocity() const
{
	const IUnitBody& body = Unit().Body();
	// Moved off the wall by his radius, so that his body passes beside the edge. With a goal at z
	// = 5, a normal of (0, 0, -1) and a radius of 0.5 he aims at z = 4.5.
	const Vector3 edge = Goal() + WallNormal() * body.Radius();
	const float height = edge.y - body.Position().y + _model.MinimalHeightOverRoof;
	return (edge - body.Position()).Normalized() * GetSpeedToRise(Unit(), height);
}

void WallRunningWebJumpSkill::ShowFlight()
{
	if (_model.ZipConfig.FlyAniamtion.ParameterName.empty())
		WallWebJumpSkill::ShowFlight();
	else
		Unit().Animator().SetTrigger(_model.ZipConfig.FlyAniamtion);
}

Flow<> WallRunningWebJumpSkill::Arrive()
{
	IUnitBody& body = Unit().Body();
	const Vector3 push = -WallNormal() * _model.PushToRoofForce;
	// Added to what he has, so he keeps his rise while he is pushed over the edge.
	body.SetVelocity(body.Velocity() + push);
	_changes.Apply(Unit(), UnitAttribute::PlayingWebJumpAnimation); // from now on he falls, and the movement moves him by this
	// Made level, so that he doesn't tilt while he turns. The direction comes from the push, so
	// PushToRoofForce has to be above 0.
	const Vector3 start = body.Forward(), target = Vector2Utility::SetYAxis(push, 0).Normalized();
	// With a duration of 0 he isn't turned at all.
	for (float time = 0; time < _model.ResetForwardDuration;)
	{
		co_await NextFrame();
		time += FrameTime();
		body.SetForward(Lerp(start, target, time / _model.ResetForwardDuration));
	}
}

void WallRunningWebJumpSkill::FinalizeSkill()
{
	_cameras.SetCamera(CameraType::Air);
	Unit().State().Attributes().TryRemove(UnitAttribute::WallRunning);
}

} // namespace rooftop
