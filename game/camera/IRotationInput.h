#pragma once

#include "base/events/Property.h"
#include "base/maths/Vector2.h"

namespace rooftop {

// How the player turns the camera: by finger, mouse or stick. Zero and false while he may not.
class IRotationInput
{
public:
	virtual ~IRotationInput() = default;

	Property<Vector2> Swipe; // of this frame
	Property<bool> IsScreenTouched;
};

} // namespace rooftop
