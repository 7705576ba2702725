#pragma once

#include "base/text/SystemLanguage.h"

namespace rooftop {

// The languages that the player can choose, in the order of the list.
struct LanguageSettingsConfig
{
	List<SystemLanguage> Languages;

	DESCRIBED(LanguageSettingsConfig)
};

} // namespace rooftop
