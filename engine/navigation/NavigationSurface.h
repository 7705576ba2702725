#pragma once

#include "engine/scene/Component.h"

namespace rooftop {

struct NavigationMesh;

// Lets agents walk in its scene. Of several the one that was enabled last counts.
class NavigationSurface : public Component
{
public:
	std::shared_ptr<const NavigationMesh> Mesh;

	void WhenEnabled() override;
	void WhenDisabled() override;

	DESCRIBED(NavigationSurface)
};

} // namespace rooftop
