/*
 * Switches a unit's input on and off and tells in which direction the unit is meant to go. The
 * player's direction is worked out when a stick value arrives, from the camera's view at that
 * moment, and is kept until the next one. `Construct` has to run before `WhenEnabled`, which uses
 * the input manager.
 */
#include "game/movement/input/AbstractUnitInput.h"

#include "base/container/Container.h"
#include "engine/scene/SceneObject.h"
#include "game/camera/ICameraManager.h"
#include "game/camera/IThirdPersonCamera.h"
#include "game/combat/ICombatManager.h"
#include "game/movement/IInputManager.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/SimpleBlobShadow.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitSkin.h"
#include "studio/maths/CameraUtility.h"
#include "studio/maths/Vector2Utility.h"

namespace rooftop {

DESCRIBE_DERIVED(AbstractUnitInput, UnitComponent)
DESCRIBE_DERIVED(PlayerInput, AbstractUnitInput)
DESCRIBE_DERIVED(EnemyInput, AbstractUnitInput)

void AbstractUnitInput::EnableInput(bool isEnabled)
{
	IUnit& unit = Unit();
	if (SimpleBlobShadow* shadow = unit.Shadow())
		shadow->FollowBone = isEnabled ? &unit.Body().Transform() : unit.Skin().Transform();
	unit.State().SetDisableMovementInput(!isEnabled);
	unit.State().SetDisableSkillInput(!isEnabled);
	unit.SetActive(isEnabled);
	if (!unit.State().Attributes().Has(UnitAttribute::InAir))
		unit.Animator().SetMovementSpeed(0);
	unit.CombatManager().InterruptAll();
	unit.Animator().AnimatorEvent("DisableCamera");
}

void PlayerInput::Construct(ICameraManager& cameraManager, IInputManager& inputManager)
{
	_cameraManager = &cameraManager;
	_inputManager = &inputManager;
}

void PlayerInput::WhenEnabled()
{
	_stick = _inputManager->Input().Subscribe([this](Vector2 stick) { TakeStick(stick); });
}

void PlayerInput::TakeStick(Vector2 stick)
{
	// A stick value that comes in while the unit may not move is dropped, and the earlier
	// direction stays.
	if (!Unit().IsActive() || Unit().State().DisableMovementInput())
		return;
	const IThirdPersonCamera* camera = _cameraManager->PlayerCamera();
	const Vector2 view = camera ? camera->Forward() : Vector2::Up;
	_direction = Vector2Utility::ToVector3(CameraUtility::ConvertToCameraDirection(stick, view));
}

Vector3 PlayerInput::Direction() const
{
	// A centred stick gives no direction, so the body's own is used; `ReactiveDirection` still
	// gives the zero.
	return Vector2Utility::IsZero(_direction.Value()) ? Unit().Body().Forward() : _direction.Value();
}

Vector3 EnemyInput::Direction() const { return Unit().Body().Forward(); }

const Property<Vector3>& EnemyInput::ReactiveDirection() const
{
	// Nothing else sets it, so a property kept from an earlier call shows the direction as of the
	// latest call.
	_direction = Direction();
	return _direction;
}

} // namespace rooftop
