/*
 * Checks that a Guid survives the way to text and back, that its hash is the XOR of its four
 * 32-bit parts, and that a seed makes new ones repeatable.
 */
#include "base/Guid.h"

#include "base/Context.h"
#include "base/Errors.h"
#include "base/random/Random.h"
#include "base/random/RandomSeedProvider.h"

using namespace rooftop;

TEST(Guid, TextReadsBack)
{
	Guid guid = Guid::New();
	EXPECT_NE(guid, Guid::New());
	EXPECT_EQ(Guid::Parse(guid.ToString()), guid);
	EXPECT_EQ(Guid::Parse("0F8FAD5B-D9CB-469F-A165-70867728950E").ToString(),
		"0f8fad5b-d9cb-469f-a165-70867728950e");
	// Each breaks one rule: empty, no dashes, a digit short, a letter beyond f, a wrong separator,
	// a brace for a digit.
	for (const char* wrong : {"", "0f8fad5bd9cb469fa16570867728950e", "0f8fad5b-d9cb-469f-a165-70867728950",
		"0f8fad5b-d9cb-469f-a165-70867728950g", "0f8fad5b+d9cb-469f-a165-70867728950e",
		"{f8fad5b-d9cb-469f-a165-70867728950e"})
		EXPECT_THROW(Guid::Parse(wrong), FormatException) << wrong;
}

TEST(Guid, HashCombinesItsFourNumbers)
{
	// 0x0f8fad5b, 0xd9cb + (0x469f << 16), then a1 65 70 86 and 77 28 95 0e with the lowest byte first.
	std::uint32_t hash = 0x0f8fad5bu ^ 0x469fd9cbu ^ 0x867065a1u ^ 0x0e952877u;
	EXPECT_EQ(Guid::Parse("0f8fad5b-d9cb-469f-a165-70867728950e").Hash(), static_cast<int>(hash));
	EXPECT_EQ(Guid().Hash(), 0);
}

TEST(Guid, ASeedRepeatsARun)
{
	const auto draw = [](int seed) {
		// A context for each draw, so the second run with 7 starts afresh and doesn't go on from
		// the first.
		Context run;
		Guid::Repeat(seed);
		const Guid phone = Guid::New();
		EXPECT_NE(phone, Guid::New());
		return std::pair(phone.ToString(), std::pair(RandomSeedProvider::Seed(), Random::OfEngine().Next(0, 1'000'000)));
	};
	EXPECT_EQ(draw(7), draw(7));
	EXPECT_NE(draw(7), draw(1'000'000'000));
}
