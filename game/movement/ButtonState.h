#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// What happens to an action's button. Skills hold several of them: those that may start them.
enum class ButtonState
{
	None = 0,
	Press = 1,
	Tap = 2,     // released before it counted as held
	Hold = 4,
	Release = 8, // also told after a tap
};
ENUM(ButtonState, None, Press, Tap, Hold, Release)

constexpr ButtonState operator|(ButtonState left, ButtonState right)
{
	return static_cast<ButtonState>(static_cast<int>(left) | static_cast<int>(right));
}

// Whether `state` is one of `states`; `None` always is.
constexpr bool IsAmong(ButtonState state, ButtonState states)
{
	return (static_cast<int>(state) & ~static_cast<int>(states)) == 0;
}

} // namespace rooftop
