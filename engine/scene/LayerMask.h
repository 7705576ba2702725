#pragma once

#include "engine/scene/MaskOf.h"

#include <cstdint>

namespace rooftop {

// What an object stands on, as a number from 0 to 31. `Layers` knows the names.
enum class Layer : std::uint8_t
{
	Default = 0,
};

inline constexpr int LayerCount = 32; // at most

using LayerMask = MaskOf<Layer>;

template<> struct ValueDescription<LayerMask> { static const Description Info; };

} // namespace rooftop
