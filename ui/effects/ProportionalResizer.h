#pragma once

#include "engine/scene/Component.h"

namespace rooftop {

class Rectangle;

// Makes a rectangle a square that takes the same share of every screen's height.
class ProportionalResizer : public Component
{
public:
	Ref<Rectangle> RectTransform;
	float PreferredScreenHeight = 0; // pixels, on which the square has the preferred size
	float PreferredSize = 0;

	void WhenEnabled() override;

	DESCRIBED(ProportionalResizer)
};

} // namespace rooftop
