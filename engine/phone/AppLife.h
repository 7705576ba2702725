#pragma once

#include "base/events/Event.h"

namespace rooftop {

// Whether the game is in front of the player. The phone tells; tests do it in its place:
//
//     AppLife::Current().SetFocused(false);
class AppLife
{
public:
	static AppLife& Current();

	Event<bool> FocusChanged; // also told of a focus that the game has already
	Event<> FramesStopping;   // who waits for the next frame to keep something keeps it now
	Event<> Quitting;         // all services still work

	bool IsFocused() const { return _isFocused; }

	// The game ends itself: no frame follows this one. Whoever runs frames in a loop asks whether there is another.
	void Quit() { _hasQuit = true; }
	bool HasQuit() const { return _hasQuit; }

	// Whether there may be no next frame: phones run none while the game is put aside or an ad covers it, and may end it then
	// without a word. So everything is kept when that begins, and whoever keeps something meanwhile does so at once.
	bool AreFramesStopped() const { return !_isFocused || _isCovered; }

	void SetFocused(bool isFocused);
	void SetCovered(bool isCovered); // by an ad

private:
	void KeepEverything();

	bool _isFocused = true;
	bool _isCovered = false;
	bool _hasQuit = false;
};

} // namespace rooftop
