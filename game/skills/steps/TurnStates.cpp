/*
 * Turns a unit, either at once or bit by bit. The steps that turn at once do so in their
 * constructors, and their Play has nothing left to do. RotateUnitState turns the body in each
 * frame until Exit clears its flag.
 */
#include "game/skills/steps/TurnStates.h"

#include "engine/cameras/Camera.h"
#include "engine/flow/Waits.h"
#include "engine/scene/SceneObject.h"
#include "game/core/GameTime.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/units/IUnit.h"
#include "game/units/UnitMotion.h"
#include "studio/maths/CameraUtility.h"
#include "studio/maths/Vector2Utility.h"

namespace rooftop {

TurnToPositionState::TurnToPositionState(IUnit& unit, const Vector3& position) : BaseSkillState(unit)
{
	unit.Movement().LookAtTarget(position, true);
}

TurnToTarget::TurnToTarget(IUnit& unit, const IUnit* target)
	: TurnToTarget(unit, target ? &target->Body().Transform() : nullptr) {}

TurnToTarget::TurnToTarget(IUnit& unit, const SceneObject* target) : BaseSkillState(unit)
{
	if (target)
		unit.Movement().LookAtTarget(target->Position(), true);
}

TurnToJoystickDirectionState::TurnToJoystickDirectionState(IUnit& unit, Vector2 joystick) : BaseSkillState(unit)
{
	const Camera* camera = Camera::FindMain();
	if (!camera)
		return;
	const Vector2 ahead = Vector2Utility::ToHorizontalVector2(camera->Object().Forward()).Normalized();
	Vector2 direction = CameraUtility::ConvertToCameraDirection(joystick, ahead);
	// With the stick at rest the unit's own forward stands in, so there is still a direction to
	// normalize below.
	if (Vector2Utility::IsZero(direction))
		direction = Vector2Utility::ToHorizontalVector2(unit.Body().Forward());
	ResetSkinLookDirection(unit);
	// LookAtTarget takes a place, so the direction becomes a point one metre from the unit.
	unit.Movement().LookAtTarget(
		unit.Body().Transform().Position() + Vector2Utility::ToVector3(direction).Normalized(), true);
}

Flow<> RotateUnitState::Play()
{
	while (_isRunning)
	{
		SceneObject& body = Unit().Body().Transform();
		// Half a stick at 180 degrees a second turns the unit by 1.8 degrees in a frame of 0.02
		// seconds.
		const float degrees = _inputProvider().x * _rotationSpeed * FrameTime();
		body.SetRotation(body.Rotation() * Quaternion::FromAxis(Vector3::Up, degrees));
		co_await NextFrame();
	}
}

} // namespace rooftop
