#pragma once

#include "base/ids/Id.h"

namespace rooftop {

// A scene.
struct SceneId : Id<SceneId>
{
	using Id::Id;
};

} // namespace rooftop
