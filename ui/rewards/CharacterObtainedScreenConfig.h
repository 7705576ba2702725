#pragma once

#include "base/ids/CharacterId.h"
#include "base/records/Describe.h"

namespace rooftop {

// New heroes who come without a screen of their own, since the game introduces them otherwise.
struct CharacterObtainedScreenConfig
{
	List<CharacterId> Excluded = Empty;

	bool NeedToShowScreen(const CharacterId& character) const;

	DESCRIBED(CharacterObtainedScreenConfig)
};

} // namespace rooftop
