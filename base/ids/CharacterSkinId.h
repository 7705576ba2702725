#pragma once

#include "base/Id.h"

namespace rooftop {

// A skin of a hero.
struct CharacterSkinId : Id<CharacterSkinId>
{
	using Id::Id;
};

} // namespace rooftop
