/*
 * Turns buttons into skill events and the stick into movement. Buttons arrive through a
 * subscription that lasts while the component is enabled, whereas the stick is polled in `Update`.
 * `Steer` decides what a stick position counts for and marks the unit as steered or not; `Update`
 * then turns that direction to the camera, stores it in the unit's state and moves the unit.
 */
#include "game/units/player/PlayerController.h"

#include "base/container/Container.h"
#include "game/camera/ICameraManager.h"
#include "game/camera/IThirdPersonCamera.h"
#include "game/combat/ICombatManager.h"
#include "game/movement/IInputManager.h"
#include "game/movement/IUnitMovement.h"
#include "game/movement/InputStates.h"
#include "game/movement/MovementStats.h"
#include "game/skills/ISkillTaskManager.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "studio/maths/CameraUtility.h"

namespace rooftop {

DESCRIBE_DERIVED(PlayerController, UnitComponent, AllowMoveBackward)

void PlayerController::Construct(const ICameraManager& cameras, IInputManager& input)
{
	_cameras = &cameras;
	_input = &input;
}

void PlayerController::WhenEnabled()
{
	_buttons = _input->States().OnSetState.Subscribe(
		[this](std::string_view action, ButtonState state, float duration) { Press(action, state, duration); });
	// `Update` reacts only to a difference from `_stick`, so a stick that is already held when the
	// component is enabled has to be steered by here.
	_stick = _input->Input().Value();
	Steer(_stick);
	// An inactive unit fails `CanSteer`, so the call above has set its direction to zero. The flag
	// lets `Update` try once more when the unit becomes active.
	_waitsForUnit = !Unit().IsActive();
}

void PlayerController::WhenDisabled() { _buttons = {}; }

void PlayerController::Press(std::string_view action, ButtonState state, float duration)
{
	const IUnit& unit = Unit();
	if (!unit.IsActive() || unit.State().DisableSkillInput() || unit.State().IsCinematicPlaying())
		return;
	if (unit.CombatManager().IsBuilt())
		unit.CombatManager().SkillTaskManager().HandleEvent(action, state, duration);
}

bool PlayerController::CanSteer() const
{
	const IUnit& unit = Unit();
	return unit.IsActive() && !unit.State().DisableMovementInput() && !unit.State().IsCinematicPlaying();
}

// Called only when the stick moves. If the unit can't be steered then, the stick counts as let go until it moves again.
void PlayerController::Steer(Vector2 stick)
{
	_direction = CanSteer() ? stick : Vector2::Zero;
	IUnitAttributesState& attributes = Unit().State().Attributes();
	if (_direction == Vector2::Zero)
		attributes.TryRemove(UnitAttribute::ControlledByJoystick);
	else
		attributes.TryApply(UnitAttribute::ControlledByJoystick);
}

void PlayerController::Update()
{
	const Vector2 stick = _input->Input().Value();
	const bool hasArrived = _waitsForUnit && Unit().IsActive();
	// With the stick held at (0, 1) since before the unit became active, `stick` equals `_stick`,
	// but `hasArrived` is true, and the direction goes from zero to (0, 1).
	if (stick != _stick || hasArrived)
		Steer(_stick = stick);
	if (hasArrived)
		_waitsForUnit = false;
	if (!CanSteer())
		return;

	const IThirdPersonCamera* camera = _cameras->PlayerCamera();
	const Vector2 look = camera ? camera->Forward() : Vector2::Up;
	const Vector2 move = CameraUtility::ConvertToCameraDirection(_direction, look);
	IUnitState& state = Unit().State();
	// Must be worked out before the new direction is stored, as it compares with the one from the
	// last steered update. When the stick goes from (1, 0) to zero, this is still false, so that
	// update passes the zero on to the movement even during a base attack.
	const bool isAtRest = _direction == Vector2::Zero && state.PureStickDirection() == Vector2::Zero;
	state.SetPureStickDirection(_direction);
	state.SetStickDirection(move);

	if (isAtRest && state.Attributes().Has(UnitAttribute::UsingBaseAttack))
		return; // while a hero strikes, his blows lead him to their targets
	IUnitMovement& movement = Unit().Movement();
	const bool isRun = movement.Settings().Stats.RunByDefault;
	if (AllowMoveBackward)
		movement.MoveAndLook(move, look, isRun);
	else
		movement.Move(move, isRun);
}

} // namespace rooftop
