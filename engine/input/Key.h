/*
 * Numbers the keys from 0 without gaps, so that Input can use them as bit positions, and lists
 * them for the ENUM macro.
 */
#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// The keys of a keyboard and the buttons of a mouse.
enum class Key
{
	None,
	A, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
	Digit0, Digit1, Digit2, Digit3, Digit4, Digit5, Digit6, Digit7, Digit8, Digit9,
	Up, Down, Left, Right,
	Space, Enter, Escape, Tab, Backspace, Shift, Control, Alt,
	LeftButton, RightButton, MiddleButton,
	// Stays last, as it gives the size of Input's bit sets.
	Count,
};

// Must name the same keys as the enum, without Count, which is no key.
ENUM(Key, None, A, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z, Digit0, Digit1,
	Digit2, Digit3, Digit4, Digit5, Digit6, Digit7, Digit8, Digit9, Up, Down, Left, Right, Space, Enter,
	Escape, Tab, Backspace, Shift, Control, Alt, LeftButton, RightButton, MiddleButton)

} // namespace rooftop
