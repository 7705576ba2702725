#include "engine/Engine.h"
#include "engine/flow/Flows.h"
#include "engine/frame/FrameLoop.h"
#include "studio/time/SlowMotion.h"

using namespace rooftop;

namespace {

struct SlowMotionTest : testing::Test
{
	rooftop::Engine Engine{{.Content = {"tests/content/studio"}}};
	Clock& Time = FrameLoop::Current().Time();
	SlowMotion Slow;

	void Frames(int count) { Engine.Frames(count, 0.1f); }
};

} // namespace

TEST_F(SlowMotionTest, GoesOnAfterAPauseAndEndsWithItsOwner)
{
	Slow.Set(0.2f);
	Frames(2);
	EXPECT_EQ(Time.TimeScale(), 0.2f);
	Time.SetTimeScale(0); // a window opens
	Frames(2);
	Slow.Set(0.3f);
	EXPECT_EQ(Time.TimeScale(), 0);
	Time.SetTimeScale(1); // it closes
	Frames(2);
	EXPECT_EQ(Time.TimeScale(), 0.3f);
	Slow.TakeBack();
	EXPECT_EQ(Time.TimeScale(), 1);
}

TEST_F(SlowMotionTest, LeavesTheTimeOfOthersAlone)
{
	for (const float others : {0.5f, 0.0f})
	{
		Slow.Set(0.2f);
		Frames(1);
		Time.SetTimeScale(others);
		Slow.TakeBack();
		EXPECT_EQ(Time.TimeScale(), others);
		Time.SetTimeScale(1);
		Frames(2);
		EXPECT_EQ(Time.TimeScale(), 1);
	}
}

TEST_F(SlowMotionTest, RealTimeStandsStillInAPause)
{
	Flows flows;
	const Task<> wait = flows.Start(RealSecondsOfPlay(0.45f));
	Time.SetTimeScale(0.1f);
	Frames(3);
	Time.SetTimeScale(0);
	Frames(10);
	EXPECT_TRUE(wait.IsPending());
	Time.SetTimeScale(0.1f);
	Frames(4);
	EXPECT_FALSE(wait.IsPending());
}
