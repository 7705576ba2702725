#pragma once

#include "engine/scene/Component.h"

namespace rooftop {

// Stands on a button that players shall feel.
class VibrateButton : public Component
{
public:
	void Play();

	DESCRIBED(VibrateButton)
};

} // namespace rooftop
