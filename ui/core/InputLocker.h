#pragma once

#include "engine/canvas/EventSystem.h"

namespace rooftop {

// Keeps the player's fingers off all windows while an animation must not be disturbed. Whoever locks makes sure that it is
// unlocked however the animation ends, also if its window closes.
struct InputLocker
{
	void Lock() { EventSystem::Current().SetEnabled(false); }
	void Unlock() { EventSystem::Current().SetEnabled(true); }

	// For an animation that calls back at its end. One that can't even begin locks nothing.
	void LockFor(const auto& play)
	try
	{
		Lock();
		play();
	}
	catch (...)
	{
		Unlock();
		throw;
	}
};

} // namespace rooftop
