#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// A sound by its name in the content. Nobody hears it here, so only its length matters.
struct AudioClip
{
	float Length = 1; // seconds

	DESCRIBED(AudioClip)
};

} // namespace rooftop
