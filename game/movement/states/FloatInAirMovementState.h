#pragma once

#include "base/events/Event.h"
#include "engine/animation/AnimatorKey.h"
#include "game/movement/states/AbstractMovementState.h"
#include "game/units/UnitChanges.h"
#include "studio/maths/FloatTransition.h"

#include <string_view>

namespace rooftop {

class ICameraManager;
class IInputManager;
class InputActionState;
enum class ButtonState;

struct FloatInAirMovementStateSettings
{
	std::shared_ptr<const ActiveSkillModel> AltitudeIncreasingSkill; // the buttons of these two skills lift and lower the hero
	std::shared_ptr<const ActiveSkillModel> AltitudeReductionSkill;
	float VerticalSpeed = 0;   // metres a second
	float HorizontalSpeed = 0;
	float Acceleration = 0;    // metres a second, each second
	FloatTransitionSettings VelocityTransitionSettings;
	float TurnBodySpeed = 0;   // degrees a second
	float IgnoreVerticalMovementAngle = 0; // the stick lifts her only if the camera looks so nearly straight up or down
	std::string FlyXDirectionParameterName;
	std::string FlyYDirectionParameterName;
	std::string FlyZDirectionParameterName;
	std::string FlyParameterTrigger;
	int FlyParameterId = 0;
	FloatTransitionSettings InertiaTransitionSettings;
	float MinimalRepulsorPower = 0.25f; // while the hero hangs still

	DESCRIBED(FloatInAirMovementStateSettings)
};

// Hangs in the air and looks where the camera looks. The stick moves her, buttons lift and lower her.
class FloatInAirMovementState final : public AbstractMovementState
{
public:
	FloatInAirMovementState(IUnit& unit, std::shared_ptr<const FloatInAirMovementStateSettings> settings,
		IInputManager& inputs, ICameraManager& cameraManager);

	void Enter() override;
	void Exit() override;

	// Makes her fly away from a surface right in front of her head. The state doesn't use this itself.
	void SetVelocityAccordingToSurfaces() const;

	DESCRIBED(FloatInAirMovementState)

protected:
	void Move(Vector2, Vector2, float) override;

private:
	void TurnToCamera() const;
	void OnButtonChangeState(std::string_view action, ButtonState state);
	Vector3 TargetVelocity() const;
	float ClimbByCamera(const Vector3& way) const;
	Vector3 TargetLean(const Vector3& target) const;
	void Lean(const Vector3& target);

	std::shared_ptr<const FloatInAirMovementStateSettings> _settings;
	IInputManager& _inputs;
	ICameraManager& _cameraManager;
	const AnimatorKey _flyId;
	const AnimatorKey _flyTrigger;
	const AnimatorKey _xAxis, _yAxis, _zAxis;

	bool _isMoveUpPressed = false;
	bool _isMoveDownPressed = false;
	Vector3 _speed;
	Vector3 _lean; // in the hero's own directions; a length of 1 stands for the horizontal speed
	FloatTransitionSettings _velocitySettings;
	std::optional<FloatTransition> _velocityTransition;
	std::optional<FloatTransition> _leanTransition;
	bool _wasDisabled = false;
	Subscription _buttons;
	Subscription _disabled;
	UnitChanges _changes;
};

} // namespace rooftop
