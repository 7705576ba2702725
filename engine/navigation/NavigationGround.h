#pragma once

#include "engine/scene/Component.h"

namespace rooftop {

// Says which area the colliders of its object and of the objects below it are when somebody stands on them.
// All others are "Walkable". It counts when the navigation mesh is baked.
class NavigationGround : public Component
{
public:
	std::string Area = "Walkable";

	DESCRIBED(NavigationGround)
};

} // namespace rooftop
