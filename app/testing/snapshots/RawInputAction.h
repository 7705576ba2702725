#pragma once

#include "base/maths/Vector2.h"
#include "base/records/Describe.h"

#include <string>
#include <variant>

namespace rooftop {

enum class InputActionType
{
	ButtonPress = 0,
	ButtonRelease = 1,
	Stick = 2,
	Camera = 3,
	TouchScreen = 4,
};
ENUM(InputActionType, ButtonPress, ButtonRelease, Stick, Camera, TouchScreen)

// Something that the player did.
struct RawInputAction
{
	// The name of a button's action, where stick and camera went, or whether a finger is on the screen.
	using Payload = std::variant<std::string, Vector2, bool>;

	float Delay = 0; // seconds of game time since the recording began
	InputActionType Type = InputActionType::ButtonPress;
	Payload Data;

	std::string PayloadText() const;
	std::string ToString() const;

	friend bool operator==(const RawInputAction&, const RawInputAction&) = default;
};

} // namespace rooftop
