/*
 * Shows a week of daily rewards in different states and checks which of them can be collected,
 * play their film or count down. The fixture starts the engine, makes the view model, fills in
 * seven days and only then shows the popup. A collected day reports its number into Told. The
 * countdown test lets the view ask for the time left and answers from a subscriber.
 */
#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Label.h"
#include "engine/canvas/LocalizedLabel.h"
#include "engine/canvas/VideoClip.h"
#include "engine/canvas/VideoPlayer.h"
#include "engine/frame/FrameLoop.h"
#include "tests/ui/LooksRight.h"
#include "tests/ui/popups/PopupFixture.h"
#include "ui/rewards/DailyRewardsPopupView.h"
#include "ui/widgets/Film.h"

using namespace rooftop;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

struct DailyRewardsPopupTest : PopupFixture
{
	DailyRewardsPopupTest()
	{
		using enum DailyRewardState;
		Run.Start();
		Run.Frames(1);
		// Made in the body and not by an initialiser, so that it comes after the engine's start.
		Window = Make<DailyRewardsPopupViewModel>();
		for (DailyRewardState state : {Collected, AvailableForCollect, AvailableNextDay, UnavailableForCollect,
				 UnavailableForCollect, UnavailableForCollect, UnavailableForCollect})
		{
			auto day = std::make_shared<DailyRewardViewModel>();
			// Counted before the day is added, so the days run from 1 to 7.
			day->Day.Set(Window->RewardsViewModel.Items.Count() + 1);
			day->RewardAmount.Set(500);
			day->RewardLabel.Set(LocalizationId("Offer/Cash/Amount"));
			day->IsFreeLabelActive = true;
			day->SkillPreviewVideoClip = std::make_shared<VideoClip>();
			day->RewardState.Set(state);
			Listening.push_back(day->ObtainReward.Subscribe(
				[this](DailyRewardViewModel& day) { Told.push_back(std::to_string(day.Day.Value())); }));
			Window->RewardsViewModel.Items.Add(day);
		}
		Window->TryShow.Execute();
		Run.Frames(2);
	}

	const ViewList<DailyRewardView>& Days() { return Find<DailyRewardsPopupView>().RewardsView->Items; }

	std::shared_ptr<DailyRewardsPopupViewModel> Window;
	std::vector<std::string> Told;
};

} // namespace

TEST_F(DailyRewardsPopupTest, OnlyTheDayThatHasComeCanBeCollected)
{
	std::string shown; // of each day: collected, ready, countdown, film
	for (int i = 0; i < 4; ++i)
	{
		const DailyRewardView& day = Days()[i];
		day.CollectBtn->Click();
		Window->RewardsViewModel.Items[i]->TryPlayClip.Execute();
		shown += day.CompleteWrapper->IsActive() ? 'C' : '-';
		shown += day.AvailableForCollectObjects[0]->IsActive() ? 'R' : '-';
		shown += day.Tip->Opacity > 0 ? 'T' : '-';
		shown += day.VideoPlayer->VideoPlayer->IsPlaying() ? "F " : "- ";
	}
	// Every day is clicked and asked to play, and each has a clip. Only day 2 gives its reward,
	// and only days 2 and 3 play, the latter with its countdown.
	EXPECT_EQ(shown, "C--- -R-F --TF ---- ");
	EXPECT_THAT(Told, ElementsAre("2"));
	EXPECT_EQ(Days()[1].DayLabel->Object().Find<Label>()->Text, "Day 2");
}

TEST_F(DailyRewardsPopupTest, TheNextDayIsCountedDownToDuringThePause)
{
	DailyRewardViewModel& next = *Window->RewardsViewModel.Items[2];
	int ticks = 0;
	Listening.push_back(next.UpdateTimer.Subscribe([&](DailyRewardViewModel& day) {
		// The first tick gives 49 * 60 + 5 = 2945 minutes, shown as 49 h 5 min. StartTimer asks
		// for it at once, and the 2.1 s that follow bring two more ticks, hence 49 h 3 min.
		day.TimeLeft = Duration::FromMinutes(49 * 60 + 5 - ticks++);
	}));
	FrameLoop::Current().Time().SetTimeScale(0);
	next.StartTimer.Execute();
	EXPECT_EQ(Days()[2].TipLabel->Object().Find<Label>()->Text, "In 49 h 5 min");
	Run.Frames(21, 0.1f);
	EXPECT_EQ(Days()[2].TipLabel->Object().Find<Label>()->Text, "In 49 h 3 min");
	Window->Hide.Execute();
	Run.Frames(21, 0.1f);
	// Hiding the popup stops the countdown: another 2.1 s add no tick to the three.
	EXPECT_EQ(ticks, 3);
}

TEST_F(DailyRewardsPopupTest, LooksRightOnEveryPhoneInEveryLanguage)
{
	Window->RewardsViewModel.Items[2]->StartTimer.Execute();
	Window->IsCollectButtonActive.Set(true);
	EXPECT_THAT(FindFaultsOfLook(Find<DailyRewardsPopupView>().Object()), IsEmpty());
	Window->IsCollectButtonActive.Set(false);
	EXPECT_FALSE(Find<DailyRewardsPopupView>().ButtonClaim->Object().IsActive());
}
