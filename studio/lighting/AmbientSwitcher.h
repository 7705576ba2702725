#pragma once

#include "base/maths/Color.h"
#include "studio/lighting/Switcher.h"

namespace rooftop {

// Blends the light that comes from all sides.
class AmbientSwitcher : public Switcher<Color>
{
public:
	void SetVisual(float val) override;

	DESCRIBED(AmbientSwitcher)
};

} // namespace rooftop
