/*
 * Fills the battle pass screen with rewards, clicks them and compares what the view models were
 * told with what the cells show. The fixture's Add puts a reward into a row and has its commands
 * write into Told, so a test can read clicks as a list of words. Other tests move the track to a
 * level and check the texts of level and experience.
 */
#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Label.h"
#include "engine/canvas/Slider.h"
#include "tests/ui/LooksRight.h"
#include "tests/ui/ScreenFixture.h"
#include "ui/progress/BattlePassScreenView.h"
#include "ui/progress/RewardRow.h"
#include "ui/widgets/Tip.h"

using namespace rooftop;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

struct BattlePassScreenTest : ScreenFixture<BattlePassScreenModel>
{
	// The level is taken from the count before the reward joins the row, so the first one gets
	// level 1. The state is set before that too, so the reward enters the row complete. The caller
	// gets the model back to change it later.
	template<class Model>
	std::shared_ptr<Model> Add(Collection<std::shared_ptr<Model>>& row, BattlePassElementState state)
	{
		auto reward = std::make_shared<Model>();
		reward->Level = row.Count() + 1;
		reward->RewardScale.Set(1);
		reward->RewardLabel.Set(LocalizationId("Reward/Cash"));
		reward->State.Set(state);
		row.Add(reward);
		auto tell = [this](const char* what) {
			// The inner lambda keeps the bare pointer to the text, which is fine for the literals
			// given here; a temporary string would be gone by the time of the click.
			return [this, what](BattlePassScreenElementBaseModel& told) { Told.push_back(what + std::to_string(told.Level)); };
		};
		Listening.push_back(reward->ObtainReward.Subscribe(tell("get ")));
		Listening.push_back(reward->TapOnUnavailableForCollectSlotReaction.Subscribe(tell("too early ")));
		return reward;
	}

	std::vector<std::string> Told;
};

} // namespace

TEST_F(BattlePassScreenTest, RewardsAreCollectedWhenTheirTimeHasCome)
{
	using enum BattlePassElementState;
	Open();
	for (BattlePassElementState state : {Collected, AvailableForCollect, UnavailableForCollect, None})
		Add(Window->TopElements, state);
	auto premium = Add(Window->BottomElements, AvailableForCollect);
	Listening.push_back(premium->TapWithoutPremiumReaction.Subscribe([this] { Told.push_back("no premium"); }));
	premium->IsLocked.Set(true);
	// The state has the same value as before. It is told again so that the cell takes the new lock
	// into account.
	premium->State.SetAndTell(AvailableForCollect);
	Run.Frames(1);
	const BattlePassScreenView& view = Find<BattlePassScreenView>();
	std::string ready;
	for (int i = 0; i < 4; ++i)
	{
		ready += view.TopElements[i].CollectWrapper[0]->IsActive() ? '1' : '0';
		// Each of the four cells is clicked, but only two answer: the second gives its reward and
		// the third says it is too early. The collected one and the one without a state stay
		// silent.
		view.TopElements[i].CollectButton->Click();
	}
	EXPECT_EQ(ready, "0100");
	// The exchange empties Told, so the next check sees only what came after this one.
	EXPECT_THAT(std::exchange(Told, {}), ElementsAre("get 2", "too early 3"));

	const BattlePassScreenBottomElementView& locked = view.BottomElements[0];
	EXPECT_TRUE(locked.LockIcon->IsActive());
	EXPECT_FALSE(locked.CollectWrapper[0]->IsActive());
	locked.CollectButton->Click();
	EXPECT_THAT(std::exchange(Told, {}), ElementsAre("no premium"));
	Run.Frames(40);
	EXPECT_EQ(locked.Tip->CanvasGroup->Opacity, 1);
	premium->IsLocked.Set(false);
	premium->State.SetAndTell(AvailableForCollect);
	EXPECT_TRUE(locked.CollectWrapper[0]->IsActive());

	// It is collected inside the tap.
	Listening.push_back(premium->ObtainReward.Subscribe([&] { premium->State.Set(Collected); }));
	locked.CollectButton->Click();
	EXPECT_THAT(Told, ElementsAre("get 1"));
	EXPECT_TRUE(locked.CompleteWrapper[0]->IsActive());
	EXPECT_THAT(Logged, IsEmpty());
}

TEST_F(BattlePassScreenTest, TheTrackGoesToALevel)
{
	for (int i = 0; i < 20; ++i)
		Add(Window->TopElements, BattlePassElementState::Collected);
	OnShow = [this] { Window->SnapToCurrentElement.Execute(10); };
	Open();
	Run.Frames(3);
	const RewardRow& track = *Find<BattlePassScreenView>().Track;
	// The track leaves three levels before its start out of account: level 10 gives 10 - 3 = 7
	// cells, and level 3 gives 0.
	EXPECT_FLOAT_EQ(track.Place(), -7 * track.CellSize);
	Window->SnapToCurrentElement.Execute(3);
	Run.Frames(3);
	EXPECT_EQ(track.Place(), 0);
	EXPECT_EQ(Find<BattlePassScreenView>().TopElements.Count(), 20);

	int ends = 0;
	Window->FirstShow.Execute(20, [&] { ++ends; });
	Run.Frames(10);
	// The first show begins with the track moved aside by its whole width. It then runs back to
	// the start and tells its end once.
	EXPECT_FLOAT_EQ(track.Place(), -track.Width());
	Run.Frames(200);
	EXPECT_EQ(track.Place(), 0);
	EXPECT_EQ(ends, 1);
}

TEST_F(BattlePassScreenTest, LooksRightOnEveryPhoneInEveryLanguage)
{
	Open();
	for (int i = 0; i < 20; ++i)
	{
		Add(Window->TopElements, BattlePassElementState::AvailableForCollect);
		Window->MiddleElements.Add(std::make_shared<BattlePassScreenMiddleElementModel>());
		Add(Window->BottomElements, BattlePassElementState::Collected);
	}
	Window->SetExperience.Execute(12, 400, 1000, false);
	Window->Price.Set("1 299,99 R$");
	Run.Frames(2);
	const BattlePassScreenView& view = Find<BattlePassScreenView>();
	EXPECT_EQ(view.LevelText->Letters(), "12 lvl");
	EXPECT_EQ(view.ExperienceText->Text, "400/1000");
	EXPECT_THAT(FindFaultsOfLook(view.Object()), IsEmpty());
	Window->SetExperience.Execute(20, 0, 1000, true);
	// At the last level the flag decides, and the text is MAX instead of 0/1000.
	EXPECT_EQ(view.ExperienceText->Text, "MAX");
	Window->IsPremiumActivated.Set(true);
	EXPECT_FALSE(view.RightSidebar->IsActive());
}
