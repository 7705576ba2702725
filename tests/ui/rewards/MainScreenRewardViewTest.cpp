/*
 * Puts a reward button on the canvas, binds it and follows it from hidden through counting down to
 * ready and hidden again. The view asks for the time with UpdateTimer, and the test's subscriber
 * answers by setting TimeLeft.
 */
#include "engine/assets/Assets.h"
#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Label.h"
#include "engine/frame/FrameLoop.h"
#include "tests/ui/popups/PopupFixture.h"
#include "ui/rewards/MainScreenRewardView.h"

using namespace rooftop;

TEST_F(PopupFixture, AButtonCountsDownToItsRewardAlsoDuringAPause)
{
	Run.Start();
	Run.Frames(1);
	auto& view = Scenes::Current().Instantiate(*Assets::Current().Get<MainScreenSubscriptionRewardView>(
		"MainScreenSubscriptionReward"), {.Parent = Scenes::Current().FindObject("Canvas"), .Services = &Run.Services()});
	auto reward = std::make_shared<MainScreenSubscriptionRewardViewModel>();
	view.Bind(reward);
	EXPECT_FALSE(view.Object().IsActive());
	int ticks = 0;
	Subscription update = reward->UpdateTimer.Subscribe([&] {
		++ticks;
		reward->TimeLeft.Set(Duration::FromSeconds(49 * 3600 + 63 - ticks));
	});
	reward->IsActive.Set(true);
	EXPECT_FALSE(view.CollectRoot->IsActive());
	EXPECT_EQ(view.CanvasGroup->Opacity, 0.4f);
	reward->StartTimer.Execute();
	reward->StartTimer.Execute();
	EXPECT_EQ(view.Timer->Text, "49:01:01");
	FrameLoop::Current().Time().SetTimeScale(0);
	Run.Frames(21, 0.1f);
	// Both starts tick at once, which gives 63 - 2 = 61 s over 49 hours, or 49:01:01. In 2.1 s a
	// single countdown adds two ticks; two of them would add four and make 6.
	EXPECT_EQ(ticks, 4) << "only one countdown runs";
	EXPECT_EQ(view.Timer->Text, "49:00:59");

	reward->IsReady.Set(true);
	EXPECT_TRUE(view.CollectRoot->IsActive());
	EXPECT_FALSE(view.TimerRoot->IsActive());
	reward->IsActive.Set(false);
	Run.Frames(21, 0.1f);
	EXPECT_EQ(ticks, 4);
}
