#pragma once

#include "base/maths/Gradient.h"
#include "engine/rendering/Renderer.h"

namespace rooftop {

// What a moving object leaves behind.
class TrailRenderer : public Renderer
{
public:
	Gradient Colors; // from the object to the trail's end

	DESCRIBED(TrailRenderer)
};

} // namespace rooftop
