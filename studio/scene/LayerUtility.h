#pragma once

#include <bit>
#include <cstdint>

namespace rooftop {

// A mask has a bit for each of the 32 layers.
class LayerUtility
{
public:
	// The highest layer of the mask; 31 for an empty one.
	static int ToLayer(int mask) { return mask > 0 ? std::bit_width(static_cast<std::uint32_t>(mask)) - 1 : 31; }

	// Layer 31 is never reported: its bit makes the mask negative.
	static bool Includes(int mask, int layer) { return (mask & (1 << (layer & 31))) > 0; }
};

} // namespace rooftop
