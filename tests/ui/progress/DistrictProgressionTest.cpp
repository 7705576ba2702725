/*
 * Drives the district progression window through its view models: the tabs, the rewards on their
 * track, the progress bar, the counters and the opening fade. AddTab and AddRewards fill the
 * window and collect in Told what the tabs report, so the order of events can be compared as a
 * list. Many checks are about time: animations run during a pause, a new one takes over from an
 * old one, and hiding the window ends what is still running. The rest compare states, texts and
 * positions after a few frames.
 */
#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "engine/canvas/LocalizedLabel.h"
#include "engine/canvas/PointerEvents.h"
#include "engine/canvas/Slider.h"
#include "engine/frame/FrameLoop.h"
#include "tests/ui/LooksRight.h"
#include "tests/ui/ScreenFixture.h"
#include "ui/progress/DistrictProgressionHeaderButtonView.h"
#include "ui/progress/DistrictProgressionPanelsViews.h"
#include "ui/progress/DistrictProgressionRewardsView.h"
#include "ui/progress/DistrictProgressionView.h"
#include "ui/progress/DistrictProgressionViewAnimation.h"
#include "ui/progress/RewardRow.h"
#include "ui/widgets/Tip.h"

using namespace rooftop;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

using RewardState = DistrictProgressionRewardState;
using TabState = DistrictProgressionHeaderButtonState;

struct DistrictProgressionTest : ScreenFixture<DistrictProgressionViewModel>
{
	// Adds a tab and has it report into Told: a click writes the district's id, the unlocking
	// writes "input" and then "unlocked". Only an active tab is scaled up; the others stand at 0.9
	// of its size.
	std::shared_ptr<DistrictProgressionHeaderButtonViewModel> AddTab(const char* district, TabState state)
	{
		auto tab = std::make_shared<DistrictProgressionHeaderButtonViewModel>();
		tab->DistrictId.Set(DistrictId(district));
		tab->Title.Set(LocalizationId(std::string("District/") + district));
		tab->State.Set(state);
		Window->HeaderButtonsViewModel.Items.Add(tab);
		tab->SetScale.Execute(state == TabState::Active);
		Listening.push_back(tab->Click.Subscribe([this](const DistrictId& id) { Told.emplace_back(id.View()); }));
		Listening.push_back(tab->UnlockInput.Subscribe([this] { Told.push_back("input"); }));
		Listening.push_back(tab->UnlockDistrictAnimationCompleted.Subscribe([this] { Told.push_back("unlocked"); }));
		return tab;
	}

	// A level of each; the fifth and the ninth are big ones.
	void AddRewards(int count)
	{
		for (int level = 1; level <= count; ++level)
		{
			std::shared_ptr<DistrictProgressionBaseRewardViewModel> reward;
			// The big levels need a view model of another type as well as the highlight, so both
			// places must name the same levels.
			if (level == 5 || level == 9)
				reward = std::make_shared<DistrictProgressionHighlightRewardViewModel>();
			else
				reward = std::make_shared<DistrictProgressionRewardViewModel>();
			reward->IsHighlighted.Set(level == 5 || level == 9);
			reward->RewardLevel.Set(level);
			reward->RewardAmount.Set(250);
			reward->RewardLabel.Set(LocalizationId("Offer/Cash/Amount"));
			reward->RewardItemIconScale.Set(1);
			Window->RewardsViewModel.Items.Add(reward);
			// The state is set after the reward has joined the list, so the cell has to follow a
			// change and not just its first value. Levels 1 and 2 are collected, 3 is ready, 4 is
			// too early and the rest are locked.
			reward->RewardState.Set(level < 3 ? RewardState::Collected : level == 3 ? RewardState::AvailableForCollect
				: level == 4 ? RewardState::UnavailableForCollect : RewardState::Unavailable);
		}
		// These limits have to match the highlighted levels above. They are plain fields, so
		// changing them later tells the view nothing by itself.
		Window->RewardsViewModel.FirstBigLevel = 5;
		Window->RewardsViewModel.LastBigLevel = 9;
		Run.Frames(2);
	}

	std::vector<std::string> Told;
};

} // namespace

TEST_F(DistrictProgressionTest, OpensBehindAFadeAlsoDuringAPause)
{
	Open();
	const DistrictProgressionViewAnimation& animation = *Find<DistrictProgressionView>().ViewAnimation;
	// With a time scale of 0 the game stands still, so the fade must run on time that isn't
	// scaled.
	FrameLoop::Current().Time().SetTimeScale(0);
	auto tell = [this](const char* what) { return [this, what] { Told.push_back(what); }; };
	Window->PlayOpenAnimation.Execute(tell("filled"));
	// Five frames of 0.04 s make 0.2 s: the screen is still hidden and the callback has not come
	// yet.
	Run.Frames(5, 0.04f);
	EXPECT_THAT(Told, IsEmpty());
	EXPECT_EQ(animation.MainWrapperCanvasGroup->Opacity, 0);

	// A tap on a tab ends it: nothing may stay dark.
	Window->PlayFadeInOutAnimation.Execute(tell("another"));
	EXPECT_EQ(animation.MainWrapperCanvasGroup->Opacity, 1);
	Run.Frames(8, 0.04f);
	// The first animation gave way to the second, and its callback "filled" is dropped with it.
	// After 0.32 s the new callback has come while the fade still covers the body, so the content
	// can change unseen.
	EXPECT_THAT(Told, ElementsAre("another"));
	EXPECT_GT(animation.FadeCanvasGroup->Opacity, 0);
	Run.Frames(60, 0.04f);
	EXPECT_EQ(animation.FadeCanvasGroup->Opacity, 0);
	EXPECT_EQ(animation.BodyWrapperCanvasGroup->Opacity, 1);
	EXPECT_THAT(Logged, IsEmpty());
}

TEST_F(DistrictProgressionTest, OnlyOpenDistrictsCanBeChosen)
{
	Open();
	AddTab("Business", TabState::Active);
	auto open = AddTab("Chinatown", TabState::Enabled);
	AddTab("Harbor", TabState::Disabled);
	Run.Frames(1);
	const auto& tabs = Find<DistrictProgressionView>().HeaderButtonsView->Items;
	auto scale = [&](int tab) { return tabs[tab].Object().LocalScale().x; };
	EXPECT_FLOAT_EQ(scale(0), 1);
	EXPECT_FLOAT_EQ(scale(1), 0.9f);
	// Of the three taps only the one on Chinatown is told. Business is active already, and Harbor
	// is disabled and shows its tooltip instead.
	for (int i = 0; i < 3; ++i)
		Tap(tabs[i]);
	Tap(tabs[1]);
	EXPECT_THAT(Told, ElementsAre("Chinatown")) << "the second touch came too soon";
	Run.Frames(35);
	EXPECT_EQ(tabs[2].Tooltip->CanvasGroup->Opacity, 1);

	// The chosen one becomes the active one before the touch has ended.
	open->Click.Subscribe([&] { open->SetScale.Execute(true); }).EndWith(tabs[1].Object());
	// The frames since the last touch have passed, so this one counts again. The tab must end at
	// the full scale it gets during the click, not at the 0.9 it had when the touch began.
	Tap(tabs[1]);
	Run.Frames(30);
	EXPECT_FLOAT_EQ(scale(1), 1);
}

TEST_F(DistrictProgressionTest, WhoeverLocksTheTouchesGetsThemBack)
{
	Open();
	auto tab = AddTab("Chinatown", TabState::Enabled);
	Run.Frames(1);
	tab->PlayUnlockDistrictAnimation.Execute();
	Run.Frames(100);
	// The touches are given back first, and the end of the animation is told after that.
	EXPECT_THAT(std::exchange(Told, {}), ElementsAre("input", "unlocked"));
	tab->PlayUnlockDistrictAnimation.Execute();
	Run.Frames(10);
	// After 10 frames the animation is still under way. Hiding must tell both events at once,
	// since no frame runs before the check; otherwise the touches would stay locked.
	Window->Hide.Execute();
	EXPECT_THAT(std::exchange(Told, {}), ElementsAre("input", "unlocked")) << "he left in the middle";

	AddRewards(12);
	Window->RewardsViewModel.FirstStart.Execute(12, [&] { Told.push_back("seen"); });
	Open();
	Run.Frames(60);
	EXPECT_THAT(Told, IsEmpty());
	// The first start takes longer than 60 frames, so nothing is told until the window is hidden.
	// Whoever waits for the callback still gets it.
	Window->Hide.Execute();
	EXPECT_THAT(std::exchange(Told, {}), ElementsAre("seen"));
	Run.Frames(200);
	Open();
	Window->RewardsViewModel.FirstStart.Execute(12, [&] { Told.push_back("seen"); });
	Run.Frames(200);
	// Told was emptied above, so one "seen" here also means that the start cut short by Hide
	// didn't report a second time in the 200 frames after it.
	EXPECT_THAT(Told, ElementsAre("seen"));
}

TEST_F(DistrictProgressionTest, EachRewardShowsHowItStands)
{
	Open();
	AddRewards(12);
	const auto& cells = Find<DistrictProgressionRewardsView>().Items;
	std::string states; // what of each cell shows: glow, button, tip, lock, collected
	for (int i = 0; i < 5; ++i)
	{
		const DistrictProgressionBaseRewardView& cell = cells[i];
		Listening.push_back(cell.ViewModel()->TryGetReward.Subscribe([this](DistrictProgressionBaseRewardViewModel& reward) {
			Told.push_back(std::to_string(reward.RewardLevel.Value()));
		}));
		// Each cell is clicked whatever its state. Only level 3 passes the click on, and level 4
		// answers with its tip; the frame after it gives the tip time to appear.
		cell.CollectBtn->Click();
		Run.Frames(1);
		states += cell.RewardGlow->Object().IsActive() ? 'G' : '-';
		states += cell.AdsButton->Object().IsActive() ? 'B' : '-';
		states += cell.Tip->CanvasGroup->Opacity > 0 ? 'T' : '-';
		states += cell.LockRoot->IsActive() ? 'L' : '-';
		states += cell.CompleteWrapper->IsActive() ? "C " : "- ";
	}
	// Five marks for each cell: "GB---" is level 3 with its glow and button, "--T--" is level 4
	// with its tip, and "---L-" is level 5 behind its lock.
	EXPECT_EQ(states, "----C ----C GB--- --T-- ---L- ");
	EXPECT_THAT(Told, ElementsAre("3"));
	EXPECT_EQ(cells[0].RewardLabel->Object().Find<Label>()->Text, "250 cash");
}

TEST_F(DistrictProgressionTest, TheNextBigRewardOutOfSightStandsPinned)
{
	Open();
	AddRewards(12);
	DistrictProgressionRewardsView& view = Find<DistrictProgressionRewardsView>();
	// Lets the view settle for four frames, then reads the levels under the pinned parent. Each
	// one ends in a semicolon, so "9;" also means that nothing else is pinned there.
	auto pinned = [&] {
		Run.Frames(4);
		std::string levels;
		for (const SceneObject& cell : view.LastRewardParent->Children())
			levels += cell.Find<DistrictProgressionBaseRewardView>()->RewardLevel->Text + ";";
		return levels;
	};
	EXPECT_EQ(pinned(), "9;") << "the first one is in sight";
	Window->RewardsViewModel.FirstBigLevel = 7;
	// The new limit is a plain field, so the view is asked to read its settings anew. With 7 the
	// first big reward counts as out of sight, and the pinned cell shows level 5.
	Window->RewardsViewModel.ResetSettings.Execute();
	EXPECT_EQ(pinned(), "5;");
	Window->RewardsViewModel.SnapToCurrentElement.Execute(6);
	EXPECT_EQ(pinned(), "9;");
	// Level 6 moves the track by 6 - 3 = 3 cells. Rewards now lie beyond the left edge, and the
	// shadow there says so.
	EXPECT_FLOAT_EQ(view.Track->Place(), -3 * view.Track->CellSize);
	EXPECT_FLOAT_EQ(view.LeftShadow->Color.a, 0.375f);
	Window->RewardsViewModel.SnapToCurrentElement.Execute(2);
	EXPECT_EQ(pinned(), "5;");
	// Level 2 would give 2 - 3 = -1 and leave a gap at the left, so the track stops at its start.
	EXPECT_EQ(view.Track->Place(), 0);
	EXPECT_EQ(view.LeftShadow->Color.a, 0);
}

TEST_F(DistrictProgressionTest, ALevelShowsTheWayToTheNextOne)
{
	Open();
	const DistrictProgressionProgressView& view = *Find<DistrictProgressionView>().ProgressView;
	auto shown = [&] {
		return view.CurrentLevelValue->Letters() + ", " + view.NextLevelValue->Letters() + ", " + view.ExperienceValue->Text;
	};
	Window->ProgressViewModel.SetProgression.Execute(5, 120, 300, false);
	EXPECT_EQ(shown(), "5 lvl, 6 lvl, 120/300");
	// The bar shows the share of the way: 120 / 300 = 0.4.
	EXPECT_FLOAT_EQ(view.ExperienceProgress->Value(), 0.4f);
	// At the last level there is nothing left to reach, and 0 of 0 must not become a division. The
	// bar stands at 0 and the texts say MAX.
	Window->ProgressViewModel.SetProgression.Execute(20, 0, 0, true);
	EXPECT_EQ(shown(), "20 lvl, MAX lvl, MAX");
	EXPECT_EQ(view.ExperienceProgress->Value(), 0);
}

TEST_F(DistrictProgressionTest, LooksRightOnEveryPhoneInEveryLanguage)
{
	Open();
	AddTab("Business", TabState::Active);
	AddTab("Chinatown", TabState::Disabled);
	AddRewards(12);
	Window->CountersViewModel.DistrictName.Set(LocalizationId("District/Business"));
	for (const char* counter : {"ChestProgressionCounter", "FindGraffiti", "KillEnemies"})
	{
		Window->CountersViewModel.Members.Add(std::make_shared<DistrictProgressionCounterViewModel>());
		auto& shown = *Window->CountersViewModel.Members[Window->CountersViewModel.Members.Count() - 1];
		shown.Label.Set(LocalizationId(std::string("Counter/") + counter));
		shown.Counter.Set("12/100");
	}
	Window->ProgressViewModel.SetProgression.Execute(12, 1200, 12000, false);
	Run.Frames(2);
	EXPECT_THAT(FindFaultsOfLook(Find<DistrictProgressionView>().Object()), IsEmpty());
}
