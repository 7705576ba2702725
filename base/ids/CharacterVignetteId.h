#pragma once

#include "base/Id.h"

namespace rooftop {

// A full-screen vignette of a hero's skill.
struct CharacterVignetteId : Id<CharacterVignetteId>
{
	using Id::Id;
};

} // namespace rooftop
