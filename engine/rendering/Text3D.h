#pragma once

#include "engine/scene/Component.h"

namespace rooftop {

// Letters that stand in the world.
class Text3D : public Component
{
public:
	std::string Text;

	DESCRIBED(Text3D)
};

} // namespace rooftop
