/*
 * Drives battle popups through their view models and reads what the widgets then show. A test
 * makes the view model with Make, looks up its view with Find, then executes commands or sets
 * properties and checks labels, images and objects. Where something is animated, frames have to
 * pass before the check. Taps go the other way: a press on a view's button must come out as a
 * command of the view model.
 */
#include "base/text/Format.h"
#include "engine/animation/AnimationPlayer.h"
#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/LocalizedLabel.h"
#include "tests/Allocations.h"
#include "tests/ui/LooksRight.h"
#include "tests/ui/popups/PopupFixture.h"
#include "ui/battle/arena/ArenaProgressView.h"
#include "ui/battle/bars/PlayerStatusView.h"
#include "ui/battle/messages/StepCounter.h"
#include "ui/battle/missions/DefendObjectMissionPopupView.h"
#include "ui/battle/missions/DeliveryProgressView.h"
#include "ui/battle/missions/MissionsJournalPopupView.h"
#include "ui/battle/missions/SideMissionSelectionView.h"
#include "ui/battle/missions/TimerPopupView.h"
#include "ui/battle/squad/RespawnView.h"
#include "ui/battle/talks/DialoguePopupView.h"
#include "ui/widgets/ProcessingButtonView.h"

// Small popups of play, with their templates.

using namespace rooftop;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

struct PlayPopupsTest : PopupFixture
{
	// Runs frames of 0.05 s, twenty to a second, so Wait(0.1f) is two frames. The count is rounded
	// because a product just below a whole number would otherwise lose a frame.
	void Wait(float seconds) { Run.Frames(static_cast<int>(std::lround(seconds * 20)), 0.05f); }
};

} // namespace

TEST_F(PlayPopupsTest, TheTimerShowsHundredthsInTheEnd)
{
	auto timer = Make<TimerPopupViewModel>();
	auto& view = Find<TimerPopupView>();
	timer->TryShow.Execute();
	// TryShow alone leaves the root switched off; IsActive brings it up.
	EXPECT_FALSE(view.TimerRoot->IsActive());
	timer->IsActive.Set(true);
	struct Case
	{
		float Seconds;
		const char* Text;
	};
	// Above ten, seconds are rounded up to whole ones, so 10.01 gives 11. From exactly 10
	// downwards two decimals are shown, and 0.004 already reads 0.00.
	for (const Case& time : {Case{12.2f, "13"}, {10.01f, "11"}, {10, "10.00"}, {9.5f, "9.50"}, {0.004f, "0.00"}, {0, "0.00"}})
	{
		timer->Time.Set(time.Seconds);
		EXPECT_EQ(view.TimerLabel->Text, time.Text);
	}
}

TEST_F(PlayPopupsTest, TheTimerWarnsInTheLastTenSeconds)
{
	auto timer = Make<TimerPopupViewModel>();
	auto& view = Find<TimerPopupView>();
	auto scale = [&] { return view.TimerLabel->Object().LocalScale().x; };
	timer->TryShow.Execute();
	timer->Time.Set(30);
	timer->IsActive.Set(true);
	Wait(0.1f);
	EXPECT_EQ(scale(), 1);
	timer->Time.Set(9.9f);
	Wait(0.1f);
	// A further tick inside the last ten seconds must not restart the growth: the scale is checked
	// right after the change, before another frame could enlarge it again.
	timer->Time.Set(9.8f);
	EXPECT_GT(scale(), 1);
	Wait(0.05f);
	EXPECT_GT(scale(), 1) << "it didn't begin anew";
	timer->Time.Set(0);
	Wait(2);
	EXPECT_FLOAT_EQ(scale(), 1.5f);

	// Leaving the last ten seconds resets the scale at once, without a frame in between.
	timer->Time.Set(45);
	EXPECT_EQ(scale(), 1) << "the next countdown begins fresh";
	// This result is dropped, so that the next count covers the change of time alone. 44.9 rounds
	// up to 45, the text that is already there, and so must cost no allocation.
	CountAllocations();
	timer->Time.Set(44.9f);
	EXPECT_EQ(CountAllocations(), 0);
	// Switching the timer off in the middle of the warning must also put the scale back, or the
	// next countdown would start enlarged.
	timer->Time.Set(5);
	Wait(0.1f);
	timer->IsActive.Set(false);
	EXPECT_FALSE(view.TimerRoot->IsActive());
	EXPECT_EQ(scale(), 1);
}

TEST_F(PlayPopupsTest, ANoticeFadesInStaysAndFadesOut)
{
	auto journal = Make<MissionsJournalPopupViewModel>();
	auto& view = Find<MissionsJournalPopupView>();
	// Gives -1 for a panel that is switched off, which tells it from one that is active but still
	// fully transparent at 0.
	auto opacity = [&] { return view.MessagePanel->Object().IsActive() ? view.MessagePanel->Opacity : -1; };
	journal->TryShow.Execute();
	EXPECT_EQ(opacity(), -1);

	constexpr Color red = {1, 0, 0, 1};
	journal->ShowRecord.Execute({SpriteAssetId("Fist"), red, LocalizationId("Settings/Title"), 1});
	EXPECT_EQ(opacity(), 0);
	EXPECT_EQ(view.MissionIcon->Sprite, SpriteAssetId("Fist"));
	EXPECT_EQ(view.MissionIcon->Color, red);
	EXPECT_EQ(view.Message->Object().Find<Label>()->Text, "Settings");
	Wait(1);
	EXPECT_EQ(opacity(), 1);
	// A second record replaces the first while that is fully visible, and fades in from 0 again.
	journal->ShowRecord.Execute({SpriteAssetId("Parcel"), red, LocalizationId("Settings/Title"), 1});
	EXPECT_EQ(opacity(), 0);
	Wait(1.7f);
	EXPECT_LT(opacity(), 1);
	Wait(1);
	EXPECT_EQ(opacity(), -1);
}

TEST_F(PlayPopupsTest, TheRadioHidesNothingThatIsToldMeanwhile)
{
	Make<DialoguePopupViewModel>();
	Make<DefendObjectMissionPopupViewModel>();
	Make<DeliveryProgressViewModel>();
	Make<ArenaProgressViewModel>();
	const Rectangle& canvas = *Scenes::Current().FindObject("Canvas")->Find<Rectangle>();
	// Brings a panel's corner into the space of the canvas, since panels under different parents
	// can't be compared by their own coordinates. Width and height are carried over as they are.
	auto areaOf = [&](const SceneObject& panel) {
		const auto& rectangle = *panel.Find<Rectangle>();
		const Rect area = rectangle.Area();
		const Vector2 corner = rectangle.ToOther({area.x, area.y}, canvas);
		return Rect{corner.x, corner.y, area.width, area.height};
	};
	const Rect radio = areaOf(Find<DialoguePopupView>().MessagePanel->Object());
	// Each panel has to begin at or beyond the radio's far edge, y + height; touching it is
	// allowed.
	for (const SceneObject* panel : {&*Find<DefendObjectMissionPopupView>().RootPopup,
			 &Find<DeliveryProgressView>().Counter->Object(), &*Find<ArenaProgressView>().RootPopup})
		EXPECT_GE(areaOf(*panel).y, radio.y + radio.height) << panel->Path();
}

TEST_F(PlayPopupsTest, AfterADeathThePlayerMayTryAgain)
{
	auto respawn = Make<RespawnViewModel>();
	auto& view = Find<RespawnView>();
	std::vector<std::string> clicks;
	Listening.push_back(respawn->Retry.Subscribe([&] { clicks.push_back("retry"); }));
	Listening.push_back(respawn->WatchAdButton.Click.Subscribe([&] { clicks.push_back("ad"); }));
	respawn->TryShow.Execute();
	// For each option exactly one button may be active, and its object's name must equal the
	// option as Format prints it, so renaming either breaks the test. All three lead to the same
	// Retry command.
	for (RespawnButtonOption option :
		{RespawnButtonOption::Restart, RespawnButtonOption::LeaveArena, RespawnButtonOption::Continue})
	{
		respawn->OptionButtonType.Set(option);
		std::vector<std::string> shown;
		for (const Ref<Button>& button : view.RetryButtons)
			if (button->Object().IsActive())
			{
				shown.push_back(button->Object().Name());
				Tap(*button);
			}
		EXPECT_THAT(shown, ElementsAre(Format("{0}", option)));
	}
	Tap(*view.WatchAdProcessingButton);
	EXPECT_THAT(clicks, ElementsAre("retry", "retry", "retry", "ad"));
}

TEST_F(PlayPopupsTest, ThreeSideMissionsStandSideBySide)
{
	auto window = Make<SideMissionSelectionViewModel>();
	window->TryShow.Execute();
	for (int number = 0; number < 3; ++number)
	{
		auto card = std::make_shared<SideMissionViewModel>();
		// The longest texts fill the cards, so that three of them side by side meet the tightest
		// case for the layout.
		card->ChainName.Set(LongestText("SideMission/*"));
		card->ChainDescription.Set(LongestText("SideMission/*/Description"));
		card->CurrentProgress.Set("2/3");
		card->CardType.Set(SideMissionCartType::Continue);
		window->Items.Add(card);
	}
	EXPECT_THAT(FindFaultsOfLook(Find<SideMissionSelectionView>().Object()), IsEmpty());
}

TEST_F(PlayPopupsTest, TestersSeeWhatThePlayerDoes)
{
	auto status = Make<PlayerStatusViewModel>();
	auto& view = Find<PlayerStatusView>();
	status->InBattleStatus.Set(true);
	EXPECT_EQ(view.InBattleIndicator->Color, view.ActiveColor);
	EXPECT_EQ(view.FreePlayIndicator->Color, view.NotActiveColor);
	EXPECT_EQ(view.InactiveIndicator->Color, view.NotActiveColor);
}
