#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// What the phone draws with.
enum class GraphicsDeviceType
{
	OpenGlEs3,
	Vulkan,
};
ENUM(GraphicsDeviceType, OpenGlEs3, Vulkan)

} // namespace rooftop
