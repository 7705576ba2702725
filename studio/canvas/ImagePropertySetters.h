#pragma once

#include "engine/scene/Component.h"

namespace rooftop {

// Tells an image's shader the radii of an ellipse in it, which breathes.
class EllipsePropertySetter : public Component
{
public:
	float Speed = 1;

	void Update() override;

	DESCRIBED(EllipsePropertySetter)
};

// Tells an image's shader how round its corners are: as the slider below the image says.
class RectPropertySetterBySlider : public Component
{
public:
	void Update() override;

	DESCRIBED(RectPropertySetterBySlider)
};

} // namespace rooftop
