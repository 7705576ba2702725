#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// Any number of things that are numbered and have names, such as layers. Documents hold the names,
// "Environment, stage", or "Everything".
template<class Number>
class MaskOf
{
public:
	static const MaskOf Everything;

	constexpr MaskOf() = default;
	constexpr MaskOf(Number number) : _bits(1u << static_cast<unsigned>(number)) {}

	// Makes a mask from the bits by which libraries know it.
	static constexpr MaskOf FromBits(unsigned bits)
	{
		MaskOf mask;
		mask._bits = bits;
		return mask;
	}
	constexpr unsigned Bits() const { return _bits; }

	constexpr bool Has(Number number) const { return (_bits >> static_cast<unsigned>(number) & 1) != 0; }

	constexpr MaskOf operator|(MaskOf other) const { return FromBits(_bits | other._bits); }
	constexpr MaskOf operator&(MaskOf other) const { return FromBits(_bits & other._bits); }
	constexpr MaskOf operator~() const { return FromBits(~_bits); }
	constexpr bool operator==(const MaskOf&) const = default;

private:
	unsigned _bits = 0;
};

template<class Number>
inline constexpr MaskOf<Number> MaskOf<Number>::Everything = ~MaskOf();

} // namespace rooftop
