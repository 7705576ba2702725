#pragma once

#include "base/ids/Id.h"

namespace rooftop {

// A skin of a hero.
struct CharacterSkinId : Id<CharacterSkinId>
{
	using Id::Id;
};

} // namespace rooftop
