#pragma once

#include "base/ids/Id.h"

namespace rooftop {

// A full-screen vignette of a hero's skill.
struct CharacterVignetteId : Id<CharacterVignetteId>
{
	using Id::Id;
};

} // namespace rooftop
