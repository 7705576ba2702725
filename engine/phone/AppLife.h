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
	Event<> Quitting;         // all services still work

	bool IsFocused() const { return _isFocused; }

	// The game ends itself: no frame follows this one. Whoever runs frames in a loop asks whether there is another.
	void Quit() { _hasQuit = true; }
	bool HasQuit() const { return _hasQuit; }

	// Phones end a game that was put aside without a word, so without focus everything is kept at once.
	void SetFocused(bool isFocused);

private:
	bool _isFocused = true;
	bool _hasQuit = false;
};

} // namespace rooftop
