/*
 * Follows focus and cover, and has everything kept whenever the game loses focus or gets covered.
 */
#include "engine/phone/AppLife.h"

#include "base/Context.h"
#include "engine/preferences/Preferences.h"

namespace rooftop {

AppLife& AppLife::Current() { return Context::Current().Get<AppLife>(); }

void AppLife::SetFocused(bool isFocused)
{
	_isFocused = isFocused;
	FocusChanged.Tell(isFocused);
	if (!isFocused)
		KeepEverything();
}

void AppLife::SetCovered(bool isCovered)
{
	_isCovered = isCovered;
	if (isCovered)
		KeepEverything();
}

void AppLife::KeepEverything()
{
	// Listeners come first, so that what they write to the preferences is still flushed.
	FramesStopping.Tell();
	Preferences::Current().Flush();
}

} // namespace rooftop
