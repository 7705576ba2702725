#pragma once

#include "base/maths/Vector2.h"
#include "game/skills/active/SkillStateMachine.h"

#include <functional>

namespace rooftop {

class SceneObject;
struct Vector3;

// Turns the unit to a place at once.
class TurnToPositionState : public BaseSkillState
{
public:
	TurnToPositionState(IUnit& unit, const Vector3& position);

	Flow<> Play() override { co_return; }
};

// Turns the unit to a target, if that still exists.
class TurnToTarget : public BaseSkillState
{
public:
	TurnToTarget(IUnit& unit, const IUnit* target);
	TurnToTarget(IUnit& unit, const SceneObject* target);

	Flow<> Play() override { co_return; }
};

// Turns the unit to where the stick leads, as the camera sees it. With the stick at rest nothing changes.
class TurnToJoystickDirectionState : public BaseSkillState
{
public:
	TurnToJoystickDirectionState(IUnit& unit, Vector2 joystick);

	Flow<> Play() override { co_return; }
};

// Keeps turning the unit by the stick's x, while the skill does something else:
//
//     Meanwhile(Play<RotateUnitState>([this] { return Unit().State().PureStickDirection(); }, _model.RotateSpeed));
class RotateUnitState : public BaseSkillState
{
public:
	// The speed is in degrees a second, with the stick's x at 1.
	RotateUnitState(IUnit& unit, std::function<Vector2()> inputProvider, float rotationSpeed)
		: BaseSkillState(unit), _inputProvider(std::move(inputProvider)), _rotationSpeed(rotationSpeed) {}

	Flow<> Play() override;
	void Exit() override { _isRunning = false; }

private:
	const std::function<Vector2()> _inputProvider;
	const float _rotationSpeed;
	bool _isRunning = true;
};

} // namespace rooftop
