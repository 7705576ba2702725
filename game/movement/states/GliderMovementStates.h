#pragma once

#include "base/events/Event.h"
#include "game/movement/ButtonState.h"
#include "game/movement/states/AbstractMovementState.h"

#include <string_view>

namespace rooftop {

class ICameraManager;
class IInputManager;

// What hangs below a wing of any kind. It ends on the ground, or on a wall. No hero has one by now.
class AbstractGliderMovementState : public AbstractMovementState
{
public:
	void Enter() override;
	void Exit() override;

protected:
	AbstractGliderMovementState(IUnit& unit, ICameraManager& cameraManager)
		: AbstractMovementState(unit), _cameraManager(cameraManager) {}

	void Show(const Vector3& way); // at the end of each frame

	ICameraManager& _cameraManager;
};

// Speeds are metres a second.
struct GliderMoveStateSettings
{
	float MaxSpeed = 0;
	float AirDensity = 0;
	float ShapeDragMinCoefficient = 0; // in an air that flows along the glider's up
	float ShapeDragMaxCoefficient = 0; // and across it
	float UpVectorTurnSpeed = 0;       // how fast it leans into a turn, and back
	float UpVectorResetSpeed = 0;
	float WingsLift = 0;
	float BasePullForce = 0;  // ahead
	float DownPullForce = 0;  // how much a dive counts
	float InputPullForce = 0; // ahead while the stick is up
	float GravityScale = 0;

	DESCRIBED(GliderMoveStateSettings)
};

// Lift, drag and weight carry it.
class GliderMovementState final : public AbstractGliderMovementState
{
public:
	GliderMovementState(
		IUnit& unit, std::shared_ptr<const GliderMoveStateSettings> settings, ICameraManager& cameraManager)
		: AbstractGliderMovementState(unit, cameraManager), _settings(std::move(settings)) {}

	DESCRIBED(GliderMovementState)

protected:
	void Move(Vector2, Vector2, float) override;

private:
	Vector3 GetDrag() const;
	Vector3 GetLift() const;
	void UpdateTilt(const Vector3& stick);

	std::shared_ptr<const GliderMoveStateSettings> _settings;
	Vector3 _up = Vector3::Up;
};

struct ParachuteMovementSettings
{
	std::shared_ptr<const ActiveSkillModel> LiftForceSkillModel; // whose button lifts
	float LiftSpeed = 0;
	float FallSpeed = 0;
	float FallFastSpeed = 0;       // unless it goes ahead
	float DotToMoveForward = 0;    // the stick does where it leads this far to where the camera looks
	float MinForwardSpeed = 0;     // with the stick at rest
	float DefaultForwardSpeed = 0;
	float DefaultBackwardSpeed = 0;
	float VelocityChangeSpeed = 0; // each second
	float TargetRoll = 25;         // degrees in a turn
	float RollSpeed = 1;           // degrees a second
	float TurnSpeed = 0;           // the same

	DESCRIBED(ParachuteMovementSettings)
};

// Comes down slowly while it goes ahead.
class ParachuteMovementState final : public AbstractGliderMovementState
{
public:
	ParachuteMovementState(IUnit& unit, std::shared_ptr<const ParachuteMovementSettings> settings,
		ICameraManager& cameraManager, IInputManager& inputs)
		: AbstractGliderMovementState(unit, cameraManager), _settings(std::move(settings)), _inputs(inputs) {}

	void Enter() override;
	void Exit() override;

	DESCRIBED(ParachuteMovementState)

protected:
	void Move(Vector2, Vector2, float) override;

private:
	Vector3 GetTargetVelocity(bool isAhead) const;

	std::shared_ptr<const ParachuteMovementSettings> _settings;
	IInputManager& _inputs;
	bool _isLift = false;
	Subscription _liftButton;
};

} // namespace rooftop
