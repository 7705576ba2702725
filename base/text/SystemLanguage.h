#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// The languages that the game speaks. The numbers stand in the player's preferences; the names are those of
// the languages in content/localisation.
enum class SystemLanguage
{
	English = 10,
	French = 14,
	Indonesian = 20,
	Portuguese = 28,
	Russian = 30,
	Spanish = 34,
};
ENUM(SystemLanguage, English, French, Indonesian, Portuguese, Russian, Spanish)

} // namespace rooftop
