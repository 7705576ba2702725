#pragma once

#include "base/maths/Curve.h"
#include "base/maths/Vector3.h"
#include "engine/animation/ClipListener.h"
#include "studio/scene/Singletone.h"

namespace rooftop {

// How the pictures of all buttons answer to the player's finger. Curves go from 0 to 1.
class UiSettings : public Singletone<UiSettings>, public ClipListener
{
public:
	Curve TouchImageLerp;
	Curve TouchUpImageLerp;
	Vector3 ScaleDlt; // by how much a pressed one is larger
	float TouchAnimationDuration = 0; // real seconds
	float TouchUpAnimationDuration = 0;

	// Gives an AnimatedImage to every button at its object or below that has none.
	void AddScaleEffectOnButtons();

	CALLED_BY_CONTENT(AddScaleEffectOnButtons)
	DESCRIBED(UiSettings)
};

} // namespace rooftop
