#include "game/skills/traversal/ClimbSkills.h"

#include "engine/scene/SceneObject.h"
#include "game/core/GameTime.h"
#include "game/movement/IObstaclesDetector.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/Makes.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitIK.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAnimatorUtility.h"
#include "game/units/UnitAttribute.h"

#include <algorithm>

namespace rooftop {

DESCRIBE_DERIVED(ClimbSkillModel, ActiveSkillModel, TransitionDuration)
DESCRIBE_DERIVED(BeginClimbSkillModel, ClimbSkillModel)
MAKES(BeginClimbSkillModel, BeginClimbSkill)
DESCRIBE_DERIVED(ClimbOnSurfaceSkillModel, ClimbSkillModel, AnimationSpeed, Limbs)
MAKES(ClimbOnSurfaceSkillModel, ClimbOnSurfaceSkill)
DESCRIBE_DERIVED(ClimbOnRoofSkillModel, ClimbSkillModel, ClimbTrigger, CharacterControllerConfig, HandsSideOffset,
	HandsForwardOffset, BodyOffset)
MAKES(ClimbOnRoofSkillModel, ClimbOnRoofSkill)

static constexpr float WallDistance = 0.2f; // metres between the wall and who climbs it

void ClimbSkill::InitializeParameters(const SkillParameters& parameters)
{
	_surface = parameters.Point.value_or(Unit().Body().Position());
	_surfaceNormal = parameters.Normal.value_or(Vector3::Up);
}

Flow<> ClimbSkill::Glide(Vector3 position, Quaternion rotation)
{
	SceneObject& body = Unit().Body().Transform();
	const Vector3 start = body.Position();
	const Quaternion turned = body.Rotation();
	for (float time = 0; time < _model.TransitionDuration;)
	{
		time += FrameTime();
		const float part = time / _model.TransitionDuration;
		body.Place(Lerp(start, position, part), Lerp(turned, rotation, part));
		co_await NextFrame();
	}
}

// --- Onto the wall

Flow<> BeginClimbSkill::SkillSequence()
{
	const auto wall = Unit().Detector().HasWallForward();
	if (!wall)
	{
		Interrupt();
		co_return;
	}
	Unit().Animator().SetIsClimbing(true);
	Unit().Animator().SetClimbSpeed(0.11f);
	co_await Glide(wall->Point + wall->Normal * WallDistance, Quaternion::Look(Vector3::Up, wall->Normal));
}

void BeginClimbSkill::OnSkillComplete() { Unit().State().Attributes().TryApply(UnitAttribute::Climbing); }
void BeginClimbSkill::FinalizeSkill() { Unit().State().Attributes().TryRemove(UnitAttribute::BeginClimbing); }

// --- Onto the next

Flow<> ClimbOnSurfaceSkill::SkillSequence()
{
	Unit().Body().SetGravity(false); // without gravity, since it climbs on
	Unit().Animator().SetIsClimbing(true);
	if (IUnitIK* ik = Unit().Animator().IK())
		ik->SetEnable(true);
	co_await NextFrame();
	const SceneObject& body = Unit().Body().Transform();
	const Vector3 ahead = Quaternion::FromTo(body.Up(), SurfaceNormal()) * body.Forward();
	Unit().Animator().SetClimbSpeed(std::min(_model.AnimationSpeed, 1.0f));
	Unit().Animator().ToggleTrigger(UnitAnimatorUtility::ForceClimbingTrigger);
	co_await Glide(Surface() + ahead * WallDistance, Quaternion::Look(ahead, SurfaceNormal()));
}

// Only the hands reach over the edge.
void ClimbOnSurfaceSkill::AnimatorEventsListener(std::string_view event)
{
	const bool isFoot = std::ranges::any_of(_model.Limbs.AttachEvents, [&](const LimbEvent& attach) {
		return attach.Event == event && (attach.Goal == IkGoal::LeftFoot || attach.Goal == IkGoal::RightFoot);
	});
	if (!isFoot)
		_model.Limbs.Handle(Unit(), event);
}

void ClimbOnSurfaceSkill::OnInterrupt()
{
	Unit().Body().SetGravity(true);
	Unit().State().Attributes().TryRemove(UnitAttribute::Climbing);
}

// --- Onto the roof

Flow<> ClimbOnRoofSkill::SkillSequence()
{
	Unit().Body().SetGravity(false);
	if (IUnitIK* ik = Unit().Animator().IK())
		ik->FreeAllPositions();
	const SceneObject& body = Unit().Body().Transform();
	const Vector3 edge = Surface() + Project(body.Position() - Surface(), body.Up()); // the edge's place, as high as the unit
	const Vector3 ahead = (Surface() - edge).Normalized();
	const Quaternion rotation = Quaternion::Look(ahead, SurfaceNormal());
	co_await EndOfFrame();
	PlaceHands(edge, ahead, rotation);
	const float duration = Unit().Animator().SetTrigger(_model.ClimbTrigger);
	Unit().Body().SetColliderSize(_model.CharacterControllerConfig);
	co_await Glide(edge - rotation * _model.BodyOffset, rotation);
	co_await Seconds(std::max(duration - _model.TransitionDuration, 0.0f));
}

void ClimbOnRoofSkill::PlaceHands(const Vector3& edge, const Vector3& ahead, const Quaternion& rotation) const
{
	IUnitIK* ik = Unit().Animator().IK();
	if (!ik)
		return;
	ik->SetEnable(true);
	const Vector3 aside = rotation * Vector3::Right * _model.HandsSideOffset;
	const Vector3 middle = edge + ahead * _model.HandsForwardOffset;
	ik->GetPosition(IkGoal::LeftHand).Position = middle - aside;
	ik->GetPosition(IkGoal::RightHand).Position = middle + aside;
	for (IkGoal hand : {IkGoal::LeftHand, IkGoal::RightHand})
		ik->GetPosition(hand).Weight.Set(1, _model.TransitionDuration);
}

void ClimbOnRoofSkill::OnSkillComplete() { Unit().State().Attributes().TryRemove(UnitAttribute::FacingToWall); }

void ClimbOnRoofSkill::FinalizeSkill()
{
	Unit().State().Attributes().TryRemove(UnitAttribute::Climbing);
	Unit().Body().SetGravity(true);
	Unit().Body().SetForward(Unit().Body().Transform().Forward()); // turns the body upright again
	if (IUnitIK* ik = Unit().Animator().IK())
	{
		ik->FreeAllPositions();
		ik->SetEnable(false);
	}
}

} // namespace rooftop
