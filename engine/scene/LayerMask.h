#pragma once

#include "base/records/Describe.h"

#include <cstdint>

namespace rooftop {

// What an object stands on, as a number from 0 to 31. `Layers` knows the names.
enum class Layer : std::uint8_t
{
	Default = 0,
};

inline constexpr int LayerCount = 32; // at most

// Any number of layers. Documents hold their names, "Environment, stage", or "Everything".
class LayerMask
{
public:
	static const LayerMask Everything;

	constexpr LayerMask() = default;
	constexpr LayerMask(Layer layer) : _bits(1u << static_cast<unsigned>(layer)) {}

	constexpr bool Has(Layer layer) const { return (_bits >> static_cast<unsigned>(layer) & 1) != 0; }

	constexpr LayerMask operator|(LayerMask other) const { return LayerMask(_bits | other._bits); }
	constexpr LayerMask operator&(LayerMask other) const { return LayerMask(_bits & other._bits); }
	constexpr LayerMask operator~() const { return LayerMask(~_bits); }
	constexpr bool operator==(const LayerMask&) const = default;

private:
	explicit constexpr LayerMask(unsigned bits) : _bits(bits) {}

	unsigned _bits = 0;
};

inline constexpr LayerMask LayerMask::Everything = ~LayerMask();

template<> struct ValueDescription<LayerMask> { static const Description Info; };

} // namespace rooftop
