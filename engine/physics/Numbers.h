#pragma once

#include "engine/physics/Vector3d.h"

#include <source_location>
#include <string_view>

namespace rooftop {

[[noreturn]] void RefuseNumber(std::string_view what, const std::source_location& caller);

// Not-a-number and infinity would spread from body to body. They are refused with the caller's name.
inline void RequireNumber(const Vector3d& value, std::string_view what, const std::source_location& caller)
{
	if (!std::isfinite(value.x + value.y + value.z))
		RefuseNumber(what, caller);
}

} // namespace rooftop
