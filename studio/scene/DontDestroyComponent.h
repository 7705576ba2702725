#pragma once

#include "engine/scene/Component.h"

namespace rooftop {

// Its object survives scene loads.
class DontDestroyComponent : public Component
{
public:
	void WhenCreated() override;

	DESCRIBED(DontDestroyComponent)
};

} // namespace rooftop
