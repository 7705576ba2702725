/*
 * Checks a splitter, which cuts the range from 0 to 1 at the points in Arr and gives each segment
 * an entry of Values. So there has to be one value more than there are points, and UpdateSize and
 * SetSplitterValues bring the values to that count. The tests go through picking, resizing, the
 * text form, moving points and random draws.
 */
#include "studio/splitters/ValuesSplitter.h"

#include "base/Context.h"

using namespace rooftop;
using testing::ElementsAre;
using testing::FloatEq;

TEST(Splitter, PicksTheSegmentThatHoldsTheNumber)
{
	ValuesStringSplitter splitter;
	splitter.Arr = {0.25f, 0.75f};
	splitter.Values = {"A", "B", "C"};
	// A point belongs to the segment below it, so 0.25 still gives "A". A number outside the
	// range, such as 7, falls back to the first value.
	for (auto [chance, value] : {std::pair(0.1f, "A"), {0.5f, "B"}, {0.9f, "C"}, {0.25f, "A"}, {0, "A"}, {1, "C"}, {7, "A"}})
		EXPECT_EQ(splitter.GetValueOfChance(chance), Text(value)) << chance;

	EXPECT_EQ(splitter.GetRange(1), (Vector2{0.25f, 0.75f}));
	EXPECT_EQ(splitter.GetLength(2), 0.25f);
	EXPECT_EQ(splitter.GetRange(3), Vector2::Zero);
	EXPECT_EQ(splitter.GetRange(-1), Vector2::Zero);

	splitter.Values = {"A"};
	// 0.9 lies in the third segment, but only one value is left.
	EXPECT_THROW(splitter.GetValueOfChance(0.9f), ArgumentOutOfRangeException);
}

TEST(Splitter, KeepsWhatItHasWhenItsSizeChanges)
{
	ValueIntSplitter splitter;
	EXPECT_EQ(splitter.SplitterValues(), "0");

	splitter.Arr = Empty;
	splitter.Values = {9};
	splitter.UpdateSize(3);
	// Without earlier points the range is divided evenly: 3 points make 4 segments of 0.25. The 9
	// isn't kept.
	EXPECT_THAT(splitter.Arr.Items(), ElementsAre(0.25f, 0.5f, 0.75f));
	EXPECT_THAT(splitter.Values.Items(), ElementsAre(0, 0, 0, 0));

	splitter.Arr = {0.6f};
	splitter.Values = {7, 8};
	splitter.UpdateSize(3);
	// 0.6 stays, and the 0.4 above it is divided by 3, which puts the new points at about 0.733
	// and 0.867.
	EXPECT_THAT(splitter.Arr.Items(), ElementsAre(0.6f, FloatEq(0.6f + 0.4f / 3), FloatEq(0.6f + 0.8f / 3)));
	EXPECT_THAT(splitter.Values.Items(), ElementsAre(7, 8, 0, 0));

	splitter.UpdateSize(0);
	EXPECT_TRUE(splitter.Arr.IsEmpty());
	EXPECT_THAT(splitter.Values.Items(), ElementsAre(7));
}

TEST(Splitter, IsWrittenAsOneText)
{
	ValueIntSplitter splitter;
	splitter.SetSplitterValues("0.2:0.9");
	EXPECT_THAT(splitter.Arr.Items(), ElementsAre(0.2f, 0.9f));
	EXPECT_EQ(splitter.Values.Count(), 3);
	EXPECT_EQ(splitter.SplitterValues(), "0.2:0.9");

	EXPECT_THROW(splitter.SetSplitterValues("0.5:"), FormatException);
	// The text is rejected as a whole: its readable 0.5 must not replace the old points.
	EXPECT_EQ(splitter.SplitterValues(), "0.2:0.9");
}

TEST(Splitter, PushesPointsAlong)
{
	struct Case { float Value; int Point; std::vector<float> Expected; };
	// A moved point takes along those it would pass, so the points stay sorted. Values are first
	// limited to 0 and 1: -3 at point 1 becomes 0 and pulls point 0 down with it. Points 3 and -1
	// don't exist, so nothing changes.
	const Case cases[] = {
		{0.9f, 0, {0.9f, 0.9f, 0.9f}}, {0.1f, 2, {0.1f, 0.1f, 0.1f}}, {0.6f, 1, {0.25f, 0.6f, 0.75f}},
		{-3, 1, {0, 0, 0.75f}}, {3, 1, {0.25f, 1, 1}}, {0.1f, 3, {0.25f, 0.5f, 0.75f}}, {0.1f, -1, {0.25f, 0.5f, 0.75f}}};
	for (const Case& each : cases)
	{
		ValueIntSplitter splitter;
		splitter.Arr = {0.25f, 0.5f, 0.75f};
		splitter.UpdatePointValue(each.Value, each.Point);
		EXPECT_EQ(splitter.Arr, List<float>(each.Expected)) << each.Value;
	}
}

TEST(Splitter, PicksByWeight)
{
	Context fresh;
	ValueIntSplitter splitter;
	splitter.Arr = {0.25f};
	splitter.Values = {0, 1};
	int sum = 0;
	for (int i = 0; i < 10000; ++i)
		sum += splitter.GetRandomValue();
	// The value 1 owns 0.75 of the range, hence 7500 of 10000. The standard deviation is about 43,
	// so 300 leaves nearly seven of them.
	EXPECT_NEAR(sum, 7500, 300);
}
