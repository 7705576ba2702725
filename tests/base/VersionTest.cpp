/*
 * Checks that versions of two to four parts parse, order and print back exactly, and that
 * malformed texts throw FormatException.
 */
#include "base/Version.h"

#include "base/Errors.h"

using namespace rooftop;

TEST(Version, AMissingPartIsLowerThanZero)
{
	// Neighbours are compared, so the order matters: 1.10 follows 1.2.1 because parts compare as
	// numbers, 10 above 2.
	const char* ascending[] = {"0.9", "1.2", "1.2.0", "1.2.0.0", "1.2.1", "1.10", "3.43.99", "3.44.0"};
	for (std::size_t i = 0; i + 1 < std::size(ascending); ++i)
		EXPECT_LT(Version::Parse(ascending[i]), Version::Parse(ascending[i + 1])) << ascending[i];
	for (const char* text : ascending)
		EXPECT_EQ(Version::Parse(text).ToString(), text);
	EXPECT_EQ(Version::Parse("3.44.0"), Version(3, 44, 0));
}

TEST(Version, WrongTextsAreRefused)
{
	for (const char* text : {"", "3", "3.", "3.44.", "3.44.0.1.2", ".3", "3..4", "3.-4", "3.x", "3.4 ", "v3.4",
		"3.99999999999"})
		EXPECT_THROW(Version::Parse(text), FormatException) << text;
}
