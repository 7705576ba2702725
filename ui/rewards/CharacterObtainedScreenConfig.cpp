/*
 * Looks a hero up in the exclusion list; with an empty list every hero gets the screen.
 */
#include "ui/rewards/CharacterObtainedScreenConfig.h"

#include <algorithm>

namespace rooftop {

DESCRIBE(CharacterObtainedScreenConfig, Excluded)

bool CharacterObtainedScreenConfig::NeedToShowScreen(const CharacterId& character) const
{
	return std::ranges::find(Excluded, character) == Excluded.end();
}

} // namespace rooftop
