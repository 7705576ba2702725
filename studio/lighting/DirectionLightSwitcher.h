#pragma once

#include "studio/lighting/Palette.h"
#include "studio/lighting/Switcher.h"

namespace rooftop {

class Light;

// Blends the light of the sun or the moon.
class DirectionLightSwitcher : public Switcher<DirectionLightPreset>
{
public:
	Ref<Light> DirLight;

	void SetVisual(float val) override;

	DESCRIBED(DirectionLightSwitcher)
};

} // namespace rooftop
