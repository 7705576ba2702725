#pragma once

#include "base/events/Property.h"
#include "base/maths/Vector2.h"

#include <string_view>

namespace rooftop {

class InputStates;

// What the player steers with: a stick, and a button for each action.
class IInputManager
{
public:
	virtual ~IInputManager() = default;

	virtual InputStates& States() = 0;
	virtual const Property<Vector2>& Input() const = 0; // the stick: right and up on the screen
	virtual bool IsKeyboard() const = 0;

	// To be called in each frame in which the action's button is down, and when it is let go.
	virtual void Press(std::string_view action) = 0;
	virtual void Release(std::string_view action) = 0;

	virtual void ReleaseButtons() = 0;

	// Releases all buttons first, whether it switches the input on or off.
	virtual void SetActive(bool isActive) = 0;
};

} // namespace rooftop
