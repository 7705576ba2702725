/*
 * Feeds a tracker a handful of frame rates and checks its averages, its shares of slow frames and
 * when it counts at all.
 */
#include "game/analytics/performance/PerformanceTracker.h"

#include <gtest/gtest.h>

using namespace rooftop;

TEST(PerformanceTracking, CountsSlowFramesAndWhatThePlayerWentThrough)
{
	PerformanceTracker tracker;
	tracker.TrackFrame(60, PlaySituation::FreePlay); // not yet
	// Frames below 30 count as slow, and those below 26 for the second ratio. Of 31, 29, 25 and 30
	// that is two in four, or 50 percent, and one in four, or 0.25. Their sum of 115 gives 28.75
	// on average, reported as 28.
	tracker.Start(30, 26);
	tracker.TrackFrame(31, PlaySituation::InBattle);
	tracker.TrackFrame(29, PlaySituation::InBattle);
	tracker.TrackFrame(25, PlaySituation::Cinematic);
	tracker.TrackFrame(30, PlaySituation::FreePlay);

	const PerformanceTrackingData data = tracker.Stop();
	EXPECT_EQ(data.ToString(), "AvgFPS = 28 SFR = 50 InBattleFps = 30 InBattleSfr = 50 FreePlayFps = 30 FreePlaySfr = 0 "
							   "CinematicFps = 25 CinematicSfr = 100");
	EXPECT_FLOAT_EQ(data.SlowFrameRatio2, 0.25f);
	EXPECT_FLOAT_EQ(data.InBattlePercent, 50);
	EXPECT_FLOAT_EQ(data.FreePlayPercent, 25);
	EXPECT_FLOAT_EQ(data.CinematicPercent, 25);

	tracker.TrackFrame(1, PlaySituation::FreePlay); // no longer
	EXPECT_EQ(tracker.GetPerformanceTrackingData().AverageFps, 28);
	// Starting again forgets the last run, whose figures had outlived Stop.
	tracker.Start(30, 26);
	EXPECT_EQ(tracker.GetPerformanceTrackingData().AverageFps, 0);
}
