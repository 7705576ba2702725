#pragma once

#include <array>
#include <cstdint>
#include <string>
#include <string_view>

namespace rooftop {

// 16 bytes that nobody else has: a 32-bit number, two 16-bit numbers (the lowest byte first), then eight
// bytes.
class Guid
{
public:
	constexpr Guid() = default;
	static Guid New();

	// From now on new Guids follow from this seed, and so do random numbers whose source isn't in use yet. That repeats a run.
	static void Repeat(int seed);

	// 32 lower-case hexadecimal digits in groups of 8-4-4-4-12. Any other text is refused with a
	// FormatException, but upper-case digits may be read.
	std::string ToString() const;
	static Guid Parse(std::string_view text);

	// The four 32-bit numbers of the bytes, combined by exclusive or. Seeds of random numbers come from it, so
	// it never changes.
	int Hash() const;

	friend constexpr bool operator==(const Guid&, const Guid&) = default;

private:
	std::array<std::uint8_t, 16> _bytes = {};
};

} // namespace rooftop
