#pragma once

#include "engine/scene/ObjectTemplate.h"

namespace rooftop {

// A scene as people write it. References name the object's path from the top: "Portals/North".
struct SceneTemplate
{
	List<ObjectTemplate> Objects;

	DESCRIBED(SceneTemplate)
};

} // namespace rooftop
