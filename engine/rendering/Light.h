/*
 * A component that holds a light's colour and intensity, white and 1 by default.
 */
#pragma once

#include "base/maths/Color.h"
#include "engine/scene/Component.h"

namespace rooftop {

class Light : public Component
{
public:
	rooftop::Color Color = {1, 1, 1, 1};
	float Intensity = 1;

	DESCRIBED(Light)
};

} // namespace rooftop
