/*
 * Moves a unit by code while a skill runs: along a line, on an arc, or on foot back into the
 * camera's picture. The timed steps take their start when Play begins and ask for the target's
 * position in each frame, so they follow one that moves. The leap is only a way to set up the
 * plain jump: it chooses the goal and the gap before it. The walk has no fixed duration and ends
 * once the unit is in view.
 */
#include "game/skills/steps/MotionStates.h"

#include "engine/flow/Waits.h"
#include "engine/scene/SceneObject.h"
#include "game/core/GameTime.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/skills/models/JumpData.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/UnitGeometry.h"
#include "game/units/UnitLayers.h"
#include "studio/routines/CoroutineExtention.h"

#include <algorithm>

namespace rooftop {

JumpToTargetState::JumpToTargetState(IUnit& unit, TargetPositionProvider target, float duration,
	float targetPositionOffset, const Curve* horizontalAxisCurve)
	: BaseSkillState(unit), _target(target), _duration(duration), _offset(targetPositionOffset), _curve(horizontalAxisCurve)
{
}

Flow<> JumpToTargetState::Play()
{
	_start = Unit().Body().Transform().Position();
	co_await CoroutineExtention::StartLerp(_duration, [this](float part) { LerpPlayerPosition(part); });
}

void JumpToTargetState::LerpPlayerPosition(float part)
{
	IUnitBody& body = Unit().Body();
	// The gap is taken along the unit's facing, so the goal lies before the target only while the
	// unit looks at it.
	const Vector3 goal = _target.Position() - body.Forward() * _offset;
	// Each frame's position is built anew from the start, so the rise has to be summed up; one
	// frame's delta alone would lose the earlier ones.
	_risen += Unit().Animator().DeltaPosition().y;
	body.ForceMoveTo(Lerp(_start, goal, _curve ? _curve->Evaluate(part) : part) + Vector3::Up * _risen);
}

static TargetPositionProvider FindLeapGoal(const IUnit& unit, IUnit* target, const Vector3& placeWithoutTarget)
{
	if (target)
		return TargetPositionProvider(target->Body().Transform());
	// The place is turned by the body's present rotation into a point of the world, so later turns
	// of the unit don't move it.
	const SceneObject& body = unit.Body().Transform();
	return TargetPositionProvider(body.Position() + body.Rotation() * placeWithoutTarget);
}

static float FindLeapGap(const IUnit& unit, const IUnit* target)
{
	// With radii that sum to 0.9 the gap is 1.8. A target only 1.2 away gives 1.2, so the unit
	// doesn't jump backwards. This is measured once, before the leap.
	return target ? std::min(2 * BothRadii(unit, *target), HorizontalDistanceBetweenCenters(unit, *target))
				  : 0;
}

LeapState::LeapState(IUnit& unit, IUnit* target, float distanceWithoutTarget, float duration, const Curve* horizontalAxisCurve)
	: LeapState(unit, target, Vector3::Forward * distanceWithoutTarget, duration, horizontalAxisCurve)
{
}

LeapState::LeapState(
	IUnit& unit, IUnit* target, const Vector3& placeWithoutTarget, float duration, const Curve* horizontalAxisCurve)
	: JumpToTargetState(unit, FindLeapGoal(unit, target, placeWithoutTarget), duration, FindLeapGap(unit, target),
		  horizontalAxisCurve)
{
}

Flow<> CurveJumpState::Play()
{
	const float duration = Unit().Animator().SetTrigger(_jump.JumpTrigger);
	const Vector3 start = Unit().Body().Transform().Position();
	for (float time = 0; time < duration;)
	{
		// Time is added before the wait, so the last pass gets a part of at least 1 and the curves
		// are read to their end.
		time += FrameTime();
		co_await NextFrame();
		Unit().Body().ForceMoveTo(PositionAt(start, time / duration));
	}
}

Vector3 CurveJumpState::PositionAt(const Vector3& start, float part)
{
	const Vector3 target = _target.Position();
	const float distance = Distance(target, Unit().Body().Transform().Position());
	const Vector3 top = target + Vector3::Up * (_jump.JumpHeight * _jump.JumpMaxHeightFunction.Evaluate(distance));
	Vector3 position = Lerp(start, target, _jump.JumpAceleration.Evaluate(part));
	// The height has a curve of its own: from y 0 to a top at y 4, a curve value of 0.5 puts the
	// unit at 2, wherever it is along the way.
	position.y = Lerp(start, top, _jump.JumpCurve.Evaluate(part)).y;
	return position;
}

Flow<> SlideToPositionState::Play()
{
	const Vector3 start = Unit().Body().Transform().Position();
	// Otherwise the clip's own motion would add to the slide. Exit takes this back.
	_changes.DisableRootMotion(Unit());
	co_await CoroutineExtention::StartLerp(_duration, [this, &start](float part) {
		Unit().Body().ForceMoveTo(Lerp(start, _target.Position(), part));
	});
}

Flow<> MoveToCameraState::Play()
{
	while (true)
	{
		// The bounds are read in each frame, as the camera may move. With x 10, a width of 20 and
		// an offset of 2, the unit is in view from 8 to 32.
		const Rect area = _areaBounds();
		const float x = Unit().Body().Transform().Position().x;
		const float left = area.x - _settings.ViewOffset;
		const float right = area.x + area.width + _settings.ViewOffset;
		if (left <= x && x <= right)
			co_return;
		Unit().Movement().Move({x < left ? 1.0f : -1.0f, 0}, _settings.Run);
		co_await NextFrame();
	}
}

void MoveToCameraState::Exit()
{
	Unit().Movement().StopMove();
	RestoreLayer(Unit());
}

// Unlike Exit, this doesn't restore the layer.
void MoveToCameraState::Interrupt() { Unit().Movement().StopMove(); }

} // namespace rooftop
