#pragma once

#include "base/text/SystemLanguage.h"

namespace rooftop {

// The language that the player chose; until then the phone's, if the game speaks it.
class LanguageController
{
public:
	static SystemLanguage Language();
	static void SetLanguage(SystemLanguage language);

	SystemLanguage GetCurrentLanguage() const { return Language(); }
};

} // namespace rooftop
