/*
 * Checks how wishes for slow motion and for pauses meet in the one time scale of the frame loop. A
 * SlowMotion holds one wish at a time, and the lowest of all wishes counts. A pause request brings
 * the scale to 0 until its key gives it back, except while the screen is covered. The tests make
 * wishes, let frames of 0.1 seconds pass and read the resulting scale.
 */
#include "base/container/TypeKey.h"
#include "engine/Engine.h"
#include "engine/flow/Flows.h"
#include "engine/frame/FrameLoop.h"
#include "studio/time/SlowMotion.h"
#include "studio/time/TimeScaleService.h"

using namespace rooftop;

namespace {

struct Shop;
struct Settings;

struct SlowMotionTest : testing::Test
{
	// Members start in this order and end in reverse: the engine stands before the current service
	// is looked up, and Slow goes before the engine does.
	rooftop::Engine Engine{{.Content = {"tests/content/studio"}}};
	TimeScaleService& Pauses = TimeScaleService::Current();
	SlowMotion Slow;

	static float Scale() { return FrameLoop::Current().Time().TimeScale(); }
	void Frames(int count) { Engine.Frames(count, 0.1f); }
};

} // namespace

TEST_F(SlowMotionTest, EachTakesBackOnlyHisOwnAndTheSlowestCounts)
{
	auto other = std::make_unique<SlowMotion>();
	other->Set(0.5f);
	Slow.Set(0.2f);
	// Replaces the 0.2 of the same owner. If both were kept, the scale below would be 0.2 and not
	// 0.3.
	Slow.Set(0.3f);
	other->Set(0.6f);
	EXPECT_EQ(Scale(), 0.3f);
	Slow.TakeBack();
	Slow.TakeBack();
	EXPECT_EQ(Scale(), 0.6f);
	other = nullptr;
	EXPECT_EQ(Scale(), 1);
}

TEST_F(SlowMotionTest, TimeStandsStillUntilNobodyWantsThat)
{
	Pauses.RequestPause(KeyOf<Shop>);
	Pauses.RequestPause(KeyOf<Shop>);
	Pauses.RequestPause(KeyOf<Settings>);
	Slow.Set(0.5f);
	Pauses.ReleasePauseRequest(KeyOf<Shop>);
	Pauses.ReleasePauseRequest(KeyOf<Shop>);
	EXPECT_EQ(Scale(), 0);

	Pauses.SetScreenCovered(true);
	EXPECT_EQ(Scale(), 0.5f) << "what is behind the loading screen goes on";
	Pauses.SetScreenCovered(false);
	EXPECT_EQ(Scale(), 0) << "somebody's window is still open";
	Pauses.ReleasePauseRequest(KeyOf<Settings>);
	EXPECT_EQ(Scale(), 0.5f);
}

TEST_F(SlowMotionTest, GetsThereSmoothlyInRealTime)
{
	Slow.Set(0.2f, 1);
	// Half of the second from 1 to 0.2: 1 - 0.8 * 0.5 = 0.6.
	Frames(5);
	EXPECT_NEAR(Scale(), 0.6f, 0.01f);
	Pauses.RequestPause(KeyOf<Shop>);
	// The change goes on behind the pause, so 0.2 is reached by the time the pause ends.
	Frames(10);
	Pauses.ReleasePauseRequest(KeyOf<Shop>);
	EXPECT_EQ(Scale(), 0.2f);

	bool isEnough = false;
	// The climb stops where it is once the condition holds: five frames lead to about 0.6, and the
	// ten after that must not lead on to 1.
	Slow.TakeBack(1, [&] { return isEnough; });
	Frames(5);
	isEnough = true;
	Frames(10);
	EXPECT_LT(Scale(), 0.7f);
	Slow.TakeBack(1);
	Frames(12);
	EXPECT_EQ(Scale(), 1);
}

TEST_F(SlowMotionTest, RealTimeStandsStillInAPause)
{
	Flows flows;
	// Three frames give 0.3 seconds, the ten paused ones nothing, and four more make 0.7, which is
	// past 0.45. Counted in slowed time it would be 0.07.
	const Task<> wait = flows.Start(RealSecondsOfPlay(0.45f));
	Slow.Set(0.1f);
	Frames(3);
	Pauses.RequestPause(KeyOf<Shop>);
	Frames(10);
	EXPECT_TRUE(wait.IsPending());
	Pauses.ReleasePauseRequest(KeyOf<Shop>);
	Frames(4);
	EXPECT_FALSE(wait.IsPending());
}
