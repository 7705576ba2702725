/*
 * Parses a text of measurements, checks the figures worked out from it, and expects a
 * FormatException for incomplete text.
 */
#include "app/testing/SceneRenderingMeasurements.h"

#include "base/Errors.h"

using namespace rooftop;

TEST(SceneRenderingMeasurements, AreReadPlaceByPlace)
{
	std::string text;
	// Eight rows make one place. Seventeen rows give x of 0, 3 and 6, yet CellCount is 2, as the
	// third place has one row.
	for (int i = 0; i < 17; ++i)
		text += "(" + std::to_string(i / 8 * 3) + ".0, 1.5, 0.0),(0.0, 0.0, 1.0)," + std::to_string(100 + i) + ",900,"
			+ std::to_string(50 - i) + ",7\n\n";
	const SceneRenderingMeasurements measured(text);
	EXPECT_EQ(measured.CellCount, 2);
	EXPECT_EQ(measured.CellSize, 3);
	EXPECT_THAT(measured.Largest, testing::ElementsAre(900, 116, 50, 7));
	EXPECT_EQ(measured.Entries[8], SceneRenderingPerformanceDataEntry({3, 1.5f, 0}, {0, 0, 1}, 900, 108, 42, 7));
	EXPECT_EQ(measured.GetDirectionIndex(90), 2);
	EXPECT_EQ(measured.GetDirectionIndex(359), 7);

	EXPECT_THROW(SceneRenderingMeasurements(text.substr(0, text.size() / 2)), FormatException) << "one place";
	EXPECT_THROW(SceneRenderingMeasurements(text + "(1, 2, 3),(0, 0, 1),5,6"), FormatException);
}
