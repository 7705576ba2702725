/*
 * Makes, writes and reads GUIDs. ToString and Parse walk the same shape and the same table of
 * bytes, so each undoes the other. New takes its bytes from the system's random device, or from a
 * seeded source once Repeat has been called in the current context.
 */
#include "base/Guid.h"

#include "base/Context.h"
#include "base/Errors.h"
#include "base/random/Random.h"

#include <optional>
#include <random>

namespace rooftop {

namespace {

// The text shows numbers with the highest byte first.
constexpr std::array<int, 16> byteOfDigits = {3, 2, 1, 0, 5, 4, 7, 6, 8, 9, 10, 11, 12, 13, 14, 15};
constexpr std::string_view shape = "xxxxxxxx-xxxx-xxxx-xxxx-xxxxxxxxxxxx";

// Gives -1 for anything but a hexadecimal digit.
int DigitValue(char letter)
{
	if (letter >= '0' && letter <= '9')
		return letter - '0';
	if (letter >= 'a' && letter <= 'f')
		return letter - 'a' + 10;
	return letter >= 'A' && letter <= 'F' ? letter - 'A' + 10 : -1;
}

// Lives in the Context, so a seed set in a test's own context is gone when that context ends.
struct RepeatedBytes
{
	std::optional<Random> Source;
};

} // namespace

void Guid::Repeat(int seed) { Context::Current().Get<RepeatedBytes>().Source.emplace(seed); }

Guid Guid::New()
{
	Guid guid;
	std::optional<Random>& repeated = Context::Current().Get<RepeatedBytes>().Source;
	std::random_device device;
	for (std::uint8_t& byte : guid._bytes)
		byte = static_cast<std::uint8_t>(repeated ? repeated->Next(0, 256) : device());
	// Byte 7 holds the first digit of the third group, which becomes 4: 0xab turns into 0x4b.
	guid._bytes[7] = (guid._bytes[7] & 0x0f) | 0x40; // marks it as a random one
	// Sets the top two bits to 10, so the fourth group starts with 8, 9, a or b: 0xff turns into
	// 0xbf.
	guid._bytes[8] = (guid._bytes[8] & 0x3f) | 0x80;
	return guid;
}

std::string Guid::ToString() const
{
	std::string text(shape);
	int digit = 0;
	for (char& letter : text)
	{
		if (letter == '-')
			continue;
		// Two digits share a byte: digits 0 and 1 both come from byte 3, the high half first.
		int byte = _bytes[byteOfDigits[digit / 2]];
		letter = "0123456789abcdef"[digit % 2 == 0 ? byte >> 4 : byte & 15];
		++digit;
	}
	return text;
}

Guid Guid::Parse(std::string_view text)
{
	Guid guid;
	int digit = 0;
	// Also keeps text[i] within bounds, since the loop doesn't start on a wrong length.
	bool isGuid = text.size() == shape.size();
	for (std::size_t i = 0; isGuid && i < shape.size(); ++i)
	{
		if (shape[i] == '-')
		{
			isGuid = text[i] == '-';
			continue;
		}
		int value = DigitValue(text[i]);
		isGuid = value >= 0;
		std::uint8_t& byte = guid._bytes[byteOfDigits[digit / 2]];
		// The first digit moves to the high half when the second arrives: "ab" gives 0x0a and then
		// 0xab. A wrong digit also writes something here, but the loop then stops and the GUID is
		// thrown away.
		byte = static_cast<std::uint8_t>(byte << 4 | (value & 15));
		++digit;
	}
	if (!isGuid)
		throw FormatException("\"" + std::string(text) + "\" is not a GUID.");
	return guid;
}

int Guid::Hash() const
{
	std::uint32_t hash = 0;
	// Byte i goes to bit 8 * (i % 4), so byte 5 lands on bits 8 to 15. Shifting, rather than
	// copying memory, gives the same result on machines of either byte order.
	for (std::size_t i = 0; i < _bytes.size(); ++i)
		hash ^= std::uint32_t(_bytes[i]) << (i % 4 * 8);
	return static_cast<int>(hash);
}

} // namespace rooftop
