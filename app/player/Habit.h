#pragma once

#include "engine/flow/Flow.h"

namespace rooftop {

// One thing that the player who plays by himself knows how to do. It uses `PhoneHands` and nothing else to act, and looks
// only at what a player sees. A new one is a file in `habits/` that ends with `HABIT(ItsName)`, and a line in `Habits.cpp`.
class Habit
{
public:
	virtual ~Habit() = default;

	// Whether there is something to do for it now. He asks whenever he has done something.
	virtual bool IsTime() = 0;

	// Does a little, a second at most unless nothing else matters meanwhile, and looks up again.
	virtual Flow<> Act() = 0;
};

} // namespace rooftop
