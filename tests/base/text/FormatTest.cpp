/*
 * Checks how values become text and numbers are read back. Format fills numbered places,
 * optionally with a pattern of digits after the colon, while NumberText gives the shortest text
 * that reads back as the same number.
 */
#include "base/text/Format.h"

#include "base/Errors.h"
#include "base/sequences/LoopType.h"
#include "base/text/NumberText.h"
#include "base/text/Text.h"

using namespace rooftop;

TEST(Format, FillsPlaces)
{
	EXPECT_EQ(Format("{1} of {0}, {1}", 5, "two"), "two of 5, two");
	EXPECT_EQ(Format("{0}:{1}", true, Text()), "True:");
	// The zeros set a least width, so 123 is not cut.
	EXPECT_EQ(Format("{0:00}:{1:00}:{2:00}", 26, 5, 123), "26:05:123");
	EXPECT_EQ(Format("{0} {1} {2}", 0.1f, 250.0, 1e20f), "0.1 250 1E+20");
	// An enum value without a name is written as its number.
	EXPECT_EQ(Format("{0} {1}", LoopType::RepeatOnly, LoopType(7)), "RepeatOnly 7");
	EXPECT_EQ(Format("", 1), "");
	for (const char* wrong : {"{1}", "{", "{0", "{}", "{a}", "{0 }", "{-1}"})
		EXPECT_THROW(Format(wrong, 5), FormatException) << wrong;
}

TEST(Format, RoundsDecimalsAsPeopleDo)
{
	struct Case { float Number; const char* Format; const char* Text; };
	// Rounding goes by the short decimal text, halves away from zero: 0.145f is stored slightly
	// below 0.145 and still gives 0.15, and 0.25 gives 0.3. A result of zero loses its minus.
	for (Case c : std::initializer_list<Case>{
		{1, "{0:0.0}", "1.0"}, {1.2f, "{0:0.0}", "1.2"}, {9.5f, "{0:0.00}", "9.50"},
		{0.145f, "{0:0.00}", "0.15"}, {0.25f, "{0:0.0}", "0.3"}, {99.95f, "{0:0.0}", "100.0"},
		{99.5f, "{0:0}", "100"}, {0.4f, "{0:0}", "0"}, {-0.04f, "{0:0.0}", "0.0"}, {-1.25f, "{0:00.0}", "-01.3"},
		{1e10f, "{0:0.0}", "10000000000.0"}, {NAN, "{0:0.0}", "NaN"}})
		EXPECT_EQ(Format(c.Format, c.Number), c.Text) << c.Number;
}

TEST(NumberText, ShortestTextReadsBack)
{
	for (float number : {0.1f, 1.0f / 3, 16777216.0f, 100000.0f, 1e-7f, -3.4e38f, 0.0f})
		EXPECT_EQ(ParseNumber<float>(NumberText(number)), number) << NumberText(number);
	EXPECT_EQ(NumberText(100000.0f), "100000");
	EXPECT_EQ(NumberText(1e-7), "1E-07");
	// The last text is a proper number but too large for an int.
	for (const char* wrong : {"", " 1", "1 ", "+1", "0x10", "1,5", "99999999999"})
		EXPECT_THROW(ParseNumber<int>(wrong), FormatException) << wrong;
}

TEST(NumberText, GroupsThreeDigits)
{
	EXPECT_EQ(GroupedText(0, " "), "0");
	EXPECT_EQ(GroupedText(-123, " "), "-123");
	EXPECT_EQ(GroupedText(1234567, "<size=40%> </size>"), "1<size=40%> </size>234<size=40%> </size>567");
	// The smallest value has no positive counterpart in 64 bits, so its digits cannot be had by
	// simply negating it.
	EXPECT_EQ(GroupedText(INT64_MIN, ","), "-9,223,372,036,854,775,808");
}
