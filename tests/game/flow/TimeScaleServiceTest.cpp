/*
 * Checks how pauses and slow motion share the one time scale of the game. Pauses are held by key
 * and win over any slow motion; when the last one is released, the scale that was set applies
 * again.
 */
#include "base/container/Container.h"
#include "base/container/TypeKey.h"
#include "engine/Engine.h"
#include "engine/frame/FrameLoop.h"
#include "engine/scene/Scenes.h"
#include "game/camera/CamSlowMotionDelay.h"
#include "game/camera/CameraEffects.h"
#include "game/flow/time/TimeScaleService.h"

using namespace rooftop;

namespace {

// Never defined: these types only serve as keys for whoever asks for a pause.
struct Shop;
struct Settings;

struct TimeScaleTest : testing::Test
{
	static float Scale() { return FrameLoop::Current().Time().TimeScale(); }

	Engine Run;
	TimeScaleService Time;
};

} // namespace

TEST_F(TimeScaleTest, TimeStandsStillUntilNobodyWantsThat)
{
	Time.RequestPause(KeyOf<Shop>);
	Time.RequestPause(KeyOf<Shop>);
	Time.RequestPause(KeyOf<Settings>);
	// Requests aren't counted for each key, so one release undoes both of the shop's, and only the
	// settings still hold the pause.
	Time.ReleasePauseRequest(KeyOf<Shop>);
	EXPECT_EQ(Scale(), 0);
	Time.ReleasePauseRequest(KeyOf<Settings>);
	EXPECT_EQ(Scale(), 1);

	Time.SetTimeScale(0, 0.5f, {});
	Run.Frames(2);
	Time.ReleasePauseRequest(KeyOf<Shop>);
	EXPECT_EQ(Scale(), 0.5f) << "who doesn't hold it can't release it";
	Time.RequestPause(KeyOf<Shop>);
	Time.RequestPause(KeyOf<Settings>);
	Time.ReleaseAll();
	EXPECT_EQ(Scale(), 0.5f);
	Time.ResetTimeScale();
	EXPECT_EQ(Scale(), 1);
}

TEST_F(TimeScaleTest, ASlowMotionGoesSmoothlyInRealTimeAndAPauseEndsIt)
{
	Time.SetTimeScale(0.5f, 0.2f, {});
	Run.Frames(25, 0.01f);
	// After 0.25 of 0.5 seconds the scale is halfway from 1 to 0.2, which is 0.6.
	EXPECT_NEAR(Scale(), 0.6f, 0.02f);
	Time.RequestPause(KeyOf<Shop>);
	EXPECT_EQ(Scale(), 0);
	Run.Frames(50, 0.01f);
	EXPECT_EQ(Scale(), 0);
	Time.ReleasePauseRequest(KeyOf<Shop>);
	EXPECT_EQ(Scale(), 0.2f);
}

TEST_F(TimeScaleTest, ABlowSlowsTheGameDownForAMoment)
{
	Run.Services().BindInstance(Time).As<ITimeScaleService>();
	auto& slow = Scenes::Current().Create("Camera").Add<CamSlowMotionDelay>(&Run.Services());
	Run.Frames(1);
	slow.StartSlowMotionDelay(0.1f);
	// The first slow motion still runs, so this one is ignored and the scale stays 0.2 instead of
	// 0.5.
	slow.StartSlowMotion({.Duration = 10, .ScaleCurve = {{.Value = 0.5f}}});
	EXPECT_EQ(Scale(), 0.2f) << "one at a time";
	Run.Frames(15, 0.01f);
	EXPECT_EQ(Scale(), 1);

	slow.StartSlowMotion({.Duration = 10, .ScaleCurve = {{.Value = 0}}});
	Run.Frames(1);
	EXPECT_EQ(Scale(), 0.01f) << "never quite still";
	Time.RequestPause(KeyOf<Shop>);
	Run.Frames(2);
	EXPECT_EQ(Scale(), 0);
	Time.ReleaseAll();
	slow.StartSlowMotionDelay(1);
	// The delay of one second is far from over; destroying its object must give the time back.
	slow.Object().Destroy();
	Run.Frames(1);
	EXPECT_EQ(Scale(), 1);
}
