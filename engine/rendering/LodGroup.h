#pragma once

#include "engine/scene/Component.h"

namespace rooftop {

// Shows its object in fewer details further away, while it is enabled.
class LodGroup : public Component
{
public:
	DESCRIBED(LodGroup)
};

} // namespace rooftop
