#pragma once

#include "base/events/Subscription.h"
#include "base/maths/Vector2.h"
#include "game/units/UnitComponent.h"

#include <string_view>

namespace rooftop {

class ICameraManager;
class IInputManager;
enum class ButtonState;

// Lets the player steer his unit: buttons start its skills, the stick moves it as the camera sees it.
class PlayerController final : public UnitComponent
{
public:
	bool AllowMoveBackward = false; // if true, the unit looks where the camera looks, and not where it goes

	void Construct(const ICameraManager& cameras, IInputManager& input);

	void WhenEnabled() override;
	void Update() override;
	void WhenDisabled() override;

	DESCRIBED(PlayerController)

private:
	bool CanSteer() const;
	void Press(std::string_view action, ButtonState state, float duration);
	void Steer(Vector2 stick);

	const ICameraManager* _cameras = nullptr;
	IInputManager* _input = nullptr;
	Vector2 _stick;     // where the stick was when it last moved
	Vector2 _direction; // the same, or zero if the unit couldn't be steered then
	bool _waitsForUnit = false; // the unit is inactive; once it isn't, the stick counts anew
	Subscription _buttons;
};

} // namespace rooftop
