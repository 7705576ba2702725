#pragma once

#include "base/maths/Curve.h"

namespace rooftop {

// How the energetic shield looks.
struct EnergeticShieldEffectConfig
{
	// How brightly the one flares up whom a reflected hit strikes: over the duration, from 0 to 1.
	Curve ReflectiveHighlightHitVisibility;
	float ReflectiveHighlightHitVisibilityDuration = 0; // seconds

	// How brightly the shield shows: with its last charge, and how much more with each other one. Whenever its charges change
	// that is multiplied over the duration, from 0 to 1; the end of the curve holds until the next change.
	float MinimalVisibility = 0;
	float StrengthVisibilityBonus = 0;
	Curve HighlightHitVisibilityMultiplier;
	float HighlightHitVisibilityMultiplierDuration = 0; // seconds

	DESCRIBED(EnergeticShieldEffectConfig)
};

} // namespace rooftop
