/*
 * Registers the touch feedback settings and equips the buttons below its object; a second run adds
 * nothing, since FindOrAdd keeps an AnimatedImage that is already there.
 */
#include "studio/canvas/UiSettings.h"

#include "engine/canvas/Button.h"
#include "studio/canvas/AnimatedImage.h"

namespace rooftop {

DESCRIBE_DERIVED(UiSettings, Component, TouchImageLerp, TouchUpImageLerp, ScaleDlt, TouchAnimationDuration,
	TouchUpAnimationDuration)

void UiSettings::AddScaleEffectOnButtons()
{
	for (Button* button : Object().FindAllInChildren<Button>())
		button->Object().FindOrAdd<AnimatedImage>();
}

} // namespace rooftop
