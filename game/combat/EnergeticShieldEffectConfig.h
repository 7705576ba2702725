#pragma once

#include "base/maths/Curve.h"

namespace rooftop {

// How the energetic shield looks.
struct EnergeticShieldEffectConfig
{
	// How brightly the one flares up whom a reflected hit strikes: over the duration, from 0 to 1.
	Curve ReflectiveHighlightHitVisibility;
	float ReflectiveHighlightHitVisibilityDuration = 0; // seconds

	DESCRIBED(EnergeticShieldEffectConfig)
};

} // namespace rooftop
