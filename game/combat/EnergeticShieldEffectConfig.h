#pragma once

#include "base/maths/Curve.h"

namespace rooftop {

// How the energetic shield looks.
struct EnergeticShieldEffectConfig
{
	// How brightly somebody flares up who is struck by a reflected hit: over the duration, from 0 to 1.
	Curve ReflectiveHighlightHitVisibility;
	float ReflectiveHighlightHitVisibilityDuration = 0; // seconds

	// The shield's brightness with its last charge, and what each further charge adds. When the charges change, all of it is
	// multiplied by the curve, over the duration from 0 to 1; the curve's last value holds until the next change.
	float MinimalVisibility = 0.6f;
	float StrengthVisibilityBonus = 0.2f;
	Curve HighlightHitVisibilityMultiplier;
	float HighlightHitVisibilityMultiplierDuration = 0; // seconds

	DESCRIBED(EnergeticShieldEffectConfig)
};

} // namespace rooftop
