/*
 * Drives the windows that close an arena mission through their view models and reads the resulting
 * texts, icons, fills and places from the views. The results tests show their window in the
 * fixture's constructor and then send it counts and rewards. The popup test makes its own window
 * and takes it through victory, hiding and reward in turn, so what one mode leaves behind would
 * show in the next.
 */
#include "engine/canvas/Image.h"
#include "engine/canvas/LocalizedLabel.h"
#include "engine/canvas/Slider.h"
#include "engine/localisation/Localization.h"
#include "tests/ui/LooksRight.h"
#include "tests/ui/popups/PopupFixture.h"
#include "ui/battle/arena/ArenaMissionCompleteProgressPopupView.h"
#include "ui/battle/arena/ArenaMissionCompleteView.h"

using namespace rooftop;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

struct ArenaWindowsTest : PopupFixture
{
	// Runs frames of 0.05 seconds, 20 to the second. Rounding keeps a product such as 1.2 * 20
	// from being cut to 23 frames.
	void Wait(float seconds) { Run.Frames(static_cast<int>(std::lround(seconds * 20)), 0.05f); }
};

struct ResultsTest : ArenaWindowsTest
{
	ResultsTest()
	{
		Window->TryShow.Execute();
		Window->ArenaMissionsProgressBarCount = 10;
	}

	void AddReward(int level)
	{
		auto item = std::make_shared<ArenaContentViewModel>();
		item->LevelRequired = level;
		item->IconScale = {0.8f, 0.8f};
		// Flipping makes the x scale negative: 0.8 is shown as -0.8, while y stays 0.8.
		item->IsFlip.Set(true);
		Window->Items.Add(item);
	}

	std::vector<float> PlacesBelow(const SceneObject& parent) const
	{
		// Gives places as shares of the slider's width, so level 3 of 10 is expected at 0.3
		// whatever the size of the screen. Children that are switched off or already gone are left
		// out, as they may still hang below the parent after a clear.
		std::vector<float> places;
		for (const SceneObject& child : parent.Children())
			if (child.IsActive() && !child.IsGone())
				places.push_back(child.Find<Rectangle>()->Position().x / View.MissionProgressSlider->Object().Find<Rectangle>()->Size().x);
		return places;
	}

	// Declared before View because members are initialised in this order, and the view can be
	// found only once it is in the scene.
	std::shared_ptr<ArenaMissionCompleteViewModel> Window = Make<ArenaMissionCompleteViewModel>();
	ArenaMissionCompleteView& View = Find<ArenaMissionCompleteView>();
};

} // namespace

TEST_F(ResultsTest, TheBarShowsHowFarThePlayerIsUntilHeIsPastIt)
{
	Window->SetMissionCountText.Execute(4, false);
	EXPECT_TRUE(View.ContentWrapper->IsActive());
	EXPECT_FALSE(View.ResourceWrapper->IsActive());
	EXPECT_EQ(View.MissionProgressCountText->Text, "4/10");
	EXPECT_FLOAT_EQ(View.MissionProgressSlider->Value(), 0.4f);
	// Two ways lead to the other layout: 12 is past the bar's 10, and 4 is not but asks to skip
	// the bar. Both then show the bare count without "/10".
	for (const auto& [count, skip] : {std::pair{12, false}, {4, true}})
	{
		Window->SetMissionCountText.Execute(count, skip);
		EXPECT_FALSE(View.ContentWrapper->IsActive());
		EXPECT_TRUE(View.ResourceWrapper->IsActive());
		EXPECT_EQ(View.MissionCountText->Text, std::to_string(count));
	}
}

TEST_F(ResultsTest, RewardsStandAtTheirLevels)
{
	// The second round would find six rewards instead of three if clearing left the old ones
	// standing.
	for (int showing = 0; showing < 2; ++showing)
	{
		Window->Clear.Execute();
		Window->Items.Clear();
		for (int level : {3, 6, 10})
			AddReward(level);
		Run.Frames(1);
		EXPECT_THAT(PlacesBelow(*View.ContentParent), ElementsAre(testing::FloatEq(0.3f), testing::FloatEq(0.6f), 1));
		// The reward at level 10 stands at the very end of the bar and gets no separator, hence
		// two places here and three above.
		EXPECT_THAT(PlacesBelow(*View.SeparateParent), ElementsAre(testing::FloatEq(0.3f), testing::FloatEq(0.6f)));
	}
	EXPECT_EQ(View.ContentParent[0].ContentIcon->Object().LocalScale(), (Vector3{-0.8f, 0.8f, 1}));
}

TEST_F(ResultsTest, BothLayoutsLookRightAndAnswer)
{
	Window->RewardAmount.Set(150);
	Window->ProgressLabel.Set(LocalizationId("Arena/Progress"));
	// The amount is set first because the label's text takes it in: 150 becomes "150 cash".
	Window->RewardLabel.SetAndTell(LocalizationId("Reward/Cash"));
	Window->RewardDescription.Set(LocalizationId("Reward/Cash/Description"));
	Window->IsLeaveButtonEnabled.Set(true);
	EXPECT_EQ(View.RewardAmount->Text, "+150");
	EXPECT_EQ(View.RewardResourceLabelLocalized->Object().Find<Label>()->Text, "150 cash");
	for (bool skipsBar : {false, true})
	{
		Window->SetMissionCountText.Execute(4, skipsBar);
		EXPECT_THAT(FindFaultsOfLook(View.Object()), IsEmpty());
	}
	// The different weights tell the buttons apart: 11 means one press of each, while two presses
	// of the same one would give 2 or 20.
	int asked = 0;
	Listening.push_back(Window->Continue.Subscribe([&] { asked += 1; }));
	Listening.push_back(Window->Exit.Subscribe([&] { asked += 10; }));
	Tap(*View.ContinueButton);
	Tap(*View.ExitButton);
	EXPECT_EQ(asked, 11);
}

TEST_F(ArenaWindowsTest, TheNextRewardsStandSideBySideAndTheNearestFillsUp)
{
	auto window = Make<ArenaMissionCompleteProgressPopupViewModel>();
	auto& view = Find<ArenaMissionCompleteProgressPopupView>();
	// Lists centre, right, left, with an empty string for an icon that is switched off.
	auto icons = [&] {
		std::vector<std::string> shown;
		for (const Ref<Image>& icon : {view.HeroIconCenter, view.HeroIconRight, view.HeroIconLeft})
			shown.emplace_back(icon->Object().IsActive() ? icon->Sprite.View() : "");
		return shown;
	};
	auto filled = [&] { return view.HeroIconCenter->OwnMaterial().Floats[ShaderProperty("_Progress")]; };
	window->TryShow.Execute();
	window->ArenaMissionsProgressBarCount = 5;
	window->HeroLevelsRequired = {2, 5, 9};
	window->HeroSprites = {SpriteAssetId("Two"), SpriteAssetId("Five"), SpriteAssetId("Nine")};
	window->FillDuration.Set(1);
	window->MissionCountText.Set(3);
	window->ShowVictoryMode.Execute();
	EXPECT_EQ(view.MissionCount->Text, "3/5");
	EXPECT_TRUE(view.VictoryHeader->IsActive());
	// With 3 missions done, the hero of level 2 is already won. The next, at 5, takes the centre,
	// the one at 9 the right, and the left stays empty.
	EXPECT_THAT(icons(), ElementsAre("Five", "Nine", ""));
	EXPECT_THAT(FindFaultsOfLook(view.Object()), IsEmpty());
	window->FillProgress.Execute();
	EXPECT_EQ(filled(), 0);
	Wait(1.2f);
	// The fill covers the stretch between two levels, not the whole way: (3 - 2) / (5 - 2) = 1/3.
	// The wait of 1.2 seconds outlasts the fill's duration of 1.
	EXPECT_FLOAT_EQ(filled(), 1.0f / 3);
	EXPECT_EQ(view.ProgressLabel->Text, "33%");

	window->HideNotification.Execute();
	EXPECT_THAT(icons(), ElementsAre("", "", ""));
	EXPECT_EQ(filled(), 0);
	EXPECT_FALSE(view.VictoryHeader->IsActive() || view.HeroUnlockRoot->IsActive());

	// 10 is beyond the last level, 9, and beyond the bar's 5, so the text drops "/5".
	window->MissionCountText.Set(10);
	window->ShowRewardMode.Execute();
	EXPECT_EQ(view.MissionCount->Text, "10");
	EXPECT_TRUE(view.RewardHeader->IsActive());
	EXPECT_THAT(icons(), ElementsAre("", "", "")) << "there is nothing more to win";
}
