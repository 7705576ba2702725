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
	bool AllowMoveBackward = false; // it looks where the camera looks, instead of where it goes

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
	Vector2 _stick;     // as it was seen last
	Vector2 _direction; // what counts of it
	bool _waitsForUnit = false; // to be active: then the stick counts anew
	Subscription _buttons;
};

} // namespace rooftop
