#pragma once

#include "base/records/Describe.h"
#include "engine/input/InputAction.h"

#include <memory>
#include <string>

namespace rooftop {

// A key that does what a button on the screen does. Several may stand for one button.
struct KeyboardInputControl
{
	std::string ActionId; // the name of the button's action
	InputAction InputActionReference;

	DESCRIBED(KeyboardInputControl)
};

struct KeyboardInputSystemConfig
{
	List<KeyboardInputControl> KeyboardControls = Empty;
	InputAction MoveAction; // does what the stick does
	InputAction LookAction; // turns the camera

	DESCRIBED(KeyboardInputSystemConfig)
};

struct PlayerInputSettings
{
	KeyboardInputSystemConfig KeyboardConfig;
	float HoldDelay = 0.25f; // seconds until a pressed button counts as held

	DESCRIBED(PlayerInputSettings)
};

} // namespace rooftop
