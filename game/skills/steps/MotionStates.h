#pragma once

#include "base/maths/Curve.h"
#include "base/maths/Rect.h"
#include "game/skills/TargetPositionProvider.h"
#include "game/skills/active/SkillStateMachine.h"
#include "game/units/UnitChanges.h"

#include <functional>

namespace rooftop {

struct JumpData;

// Moves the unit to a target, which may move, in so many seconds. The unit rises and sinks as its animation does.
class JumpToTargetState : public BaseSkillState
{
public:
	// Ends so many metres before the target. The curve tells how much of the way is done.
	JumpToTargetState(IUnit& unit, TargetPositionProvider target, float duration, float targetPositionOffset = 0,
		const Curve* horizontalAxisCurve = nullptr);

	Flow<> Play() override;

private:
	void LerpPlayerPosition(float part);

	TargetPositionProvider _target;
	const float _duration;
	const float _offset;
	const Curve* const _curve;
	Vector3 _start;
	float _risen = 0; // metres by which the animation has lifted the unit
};

// Leaps to a unit, or straight ahead if there is none. The leap ends before the target, at twice the sum of both radii; if the
// target stands nearer, the unit strikes from where it is.
//
//     co_await Play<LeapState>(Target(), _model.NoTargetRunDistance, _model.JumpDuration, &_model.JumpHorizontalCurve);
class LeapState final : public JumpToTargetState
{
public:
	LeapState(IUnit& unit, IUnit* target, float distanceWithoutTarget, float duration, const Curve* horizontalAxisCurve = nullptr);

	// Without a target it leaps to this place, as the unit sees it.
	LeapState(IUnit& unit, IUnit* target, const Vector3& placeWithoutTarget, float duration, const Curve* horizontalAxisCurve);
};

// Moves the unit to a target on an arc, whose height depends on how far the target is.
class CurveJumpState : public BaseSkillState
{
public:
	CurveJumpState(IUnit& unit, const JumpData& jump, TargetPositionProvider target)
		: BaseSkillState(unit), _jump(jump), _target(target) {}

	Flow<> Play() override;

private:
	Vector3 PositionAt(const Vector3& start, float part);

	const JumpData& _jump;
	TargetPositionProvider _target;
};

// Moves the unit straight to a target, whatever animation plays. After this step animations move the unit again.
class SlideToPositionState : public BaseSkillState
{
public:
	SlideToPositionState(IUnit& unit, TargetPositionProvider target, float duration)
		: BaseSkillState(unit), _target(target), _duration(duration) {}

	Flow<> Play() override;
	void Exit() override { _changes.TakeBack(); }

private:
	TargetPositionProvider _target;
	const float _duration;
	UnitChanges _changes;
};

struct MoveToCameraSettings
{
	float ViewOffset = 0; // metres that count as visible beyond either side of the picture
	bool Run = false;
};

// Walks back into the picture of a camera that looks from the side. `areaBounds` is what the camera shows, in x and y of
// the world.
class MoveToCameraState : public BaseSkillState
{
public:
	MoveToCameraState(IUnit& unit, std::function<Rect()> areaBounds, MoveToCameraSettings settings)
		: BaseSkillState(unit), _areaBounds(std::move(areaBounds)), _settings(settings) {}

	Flow<> Play() override;
	void Exit() override;
	void Interrupt() override;

private:
	const std::function<Rect()> _areaBounds;
	const MoveToCameraSettings _settings;
};

} // namespace rooftop
