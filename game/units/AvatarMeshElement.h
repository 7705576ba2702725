#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// What a skin may show or hide.
enum class AvatarMeshElement
{
	None = 0,
	Web = 1,
	Glider = 2,
	Shield = 3,
	Tentacles = 4,
};
ENUM(AvatarMeshElement, None, Web, Glider, Shield, Tentacles)

} // namespace rooftop
