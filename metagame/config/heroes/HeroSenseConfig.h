#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// What the player feels when the hero looks around for things to find.
struct HeroSenseConfig
{
	bool IsVibrationEnabled = false;
	int HapticPresetType = 1; // the number of the preset

	DESCRIBED(HeroSenseConfig)
};

} // namespace rooftop
