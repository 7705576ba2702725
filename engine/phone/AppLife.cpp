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
		Preferences::Current().Flush();
}

} // namespace rooftop
