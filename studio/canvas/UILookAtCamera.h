#pragma once

#include "engine/scene/Component.h"

namespace rooftop {

// For a canvas in the world: it always shows its face to the player's camera.
class UILookAtCamera : public Component
{
public:
	void LateUpdate() override;

	DESCRIBED(UILookAtCamera)
};

} // namespace rooftop
