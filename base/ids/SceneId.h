#pragma once

#include "base/Id.h"

namespace rooftop {

// A scene.
struct SceneId : Id<SceneId>
{
	using Id::Id;
};

} // namespace rooftop
