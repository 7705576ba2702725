#pragma once

#include "base/events/Event.h"
#include "game/movement/ButtonState.h"
#include "game/movement/states/AbstractMovementState.h"

#include <string_view>

namespace rooftop {

class ICameraManager;
class IInputManager;

// A flight with a glider or a parachute. It ends on the ground, or on a wall. No hero has either by now.
class AbstractGliderMovementState : public AbstractMovementState
{
public:
	void Enter() override;
	void Exit() override;

protected:
	AbstractGliderMovementState(IUnit& unit, ICameraManager& cameraManager)
		: AbstractMovementState(unit), _cameraManager(cameraManager) {}

	void Show(const Vector3& way); // shows the flight; called at the end of each frame

	ICameraManager& _cameraManager;
};

// Speeds are metres a second.
struct GliderMoveStateSettings
{
	float MaxSpeed = 0;
	float AirDensity = 0;
	float ShapeDragMinCoefficient = 0; // the drag if air flows along the glider's up direction
	float ShapeDragMaxCoefficient = 0; // the drag if air flows across it
	float TurnSpeed = 0;               // degrees a second, for `ApplyTilt` and `ApplyDefaultTilt`
	float UpVectorTurnSpeed = 0;       // how fast the glider leans into a turn, and back
	float UpVectorResetSpeed = 0;
	float WingsLift = 0;
	float BasePullForce = 0;  // pulls the glider ahead
	float DownPullForce = 0;  // how strongly the stick pulls the glider down
	float InputPullForce = 0; // pulls the glider ahead while the stick points up
	float GravityScale = 0;
	float MaxXRotation = 0;   // `ApplyTilt` leans the glider to the front by fewer degrees than this
	float MaxZRotation = 0;   // the same to the side
	float YAxisTurnFactor = 0; // how far it turns around its up direction meanwhile, as a part of `TurnSpeed`

	DESCRIBED(GliderMoveStateSettings)
};

// A glider, carried by lift, drag and weight.
class GliderMovementState final : public AbstractGliderMovementState
{
public:
	GliderMovementState(
		IUnit& unit, std::shared_ptr<const GliderMoveStateSettings> settings, ICameraManager& cameraManager)
		: AbstractGliderMovementState(unit, cameraManager), _settings(std::move(settings)) {}

	// These steer the glider directly. The state itself only uses the first of them.
	const Vector3& TiltUpVector(const Vector3& stick); // returns the new up direction
	float GetForwardTiltAngle() const;                 // degrees; above 0 the glider points down
	void ApplyDefaultTilt() const;                     // turns the glider to where it flies
	void ApplyTilt(Vector2 moveDirection) const;
	void ClampRotationAngles() const;

	DESCRIBED(GliderMovementState)

protected:
	void Move(Vector2, Vector2, float) override;

private:
	Vector3 GetDrag() const;
	Vector3 GetLift() const;
	void UpdateTilt(const Vector3& stick);
	static bool CanTurn(float limit, float angle) { return angle > 180 ? angle > 360 - limit : angle < limit; }

	std::shared_ptr<const GliderMoveStateSettings> _settings;
	Vector3 _up = Vector3::Up;
};

struct ParachuteMovementSettings
{
	std::shared_ptr<const ActiveSkillModel> LiftForceSkillModel; // the button of this skill lifts the parachute
	float LiftSpeed = 0;
	float FallSpeed = 0;
	float FallFastSpeed = 0;       // used unless the stick leads ahead
	float DotToMoveForward = 0;    // the stick leads ahead if it points this far to where the camera looks
	float MinForwardSpeed = 0;     // with the stick at rest
	float DefaultForwardSpeed = 0;
	float DefaultBackwardSpeed = 0;
	float VelocityChangeSpeed = 0; // metres a second, each second
	float TargetRoll = 25;         // degrees in a turn
	float RollSpeed = 1;           // degrees a second
	float TurnSpeed = 0;           // degrees a second

	DESCRIBED(ParachuteMovementSettings)
};

// A parachute, which comes down slowly while it goes ahead.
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
