#pragma once

#include "engine/canvas/EventSystem.h"

namespace rooftop {

// Keeps the player's fingers off all windows while an animation must not be disturbed. Whoever locks makes sure that every
// end of it unlocks, also that of the window.
struct InputLocker
{
	void Lock() { EventSystem::Current().SetEnabled(false); }
	void Unlock() { EventSystem::Current().SetEnabled(true); }
};

} // namespace rooftop
