#pragma once

#include "base/ids/Id.h"

namespace rooftop {

// A sound of the game, by its name.
struct SoundKey : Id<SoundKey>
{
	using Id::Id;
};

} // namespace rooftop
