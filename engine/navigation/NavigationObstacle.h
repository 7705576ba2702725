#pragma once

#include "base/maths/Vector3.h"
#include "engine/scene/Component.h"

namespace rooftop {

// While it is enabled, paths lead around the box that it stands for. It may move; paths that were found
// before don't follow.
class NavigationObstacle : public Component
{
public:
	Vector3 Center;
	Vector3 Size = Vector3::One;

	void WhenEnabled() override;
	void WhenDisabled() override;

	DESCRIBED(NavigationObstacle)
};

} // namespace rooftop
