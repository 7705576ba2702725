/*
 * Feeds view names to the tracking service and notes the changes that it reports, to see which
 * view counts as the current one. The views behave like a stack that can also lose one from its
 * middle, with the battle screen as its floor.
 */
#include "base/Errors.h"
#include "ui/navigation/ViewNavigationTrackingService.h"

using namespace rooftop;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

struct ViewNavigationTrackingTest : testing::Test
{
	std::vector<std::string> Told() { return std::exchange(Changes, {}); }

	ViewNavigationTrackingService Tracking;
	std::vector<std::string> Changes;
	// The new name comes first here; the note turns the two round to read in order of time.
	Subscription Change = Tracking.CurrentViewChanged.Subscribe([this](const std::string& now, const std::string& before) {
		Changes.push_back(before + " > " + now);
	});
};

} // namespace

TEST_F(ViewNavigationTrackingTest, TheLastWindowThatWasShownIsOnTop)
{
	EXPECT_EQ(Tracking.CurrentViewName(), "None");
	Tracking.ShowView("BattleScreenViewMediator");
	// Showing the current view again is no change, so one line is expected for both calls.
	Tracking.ShowView("BattleScreenViewMediator");
	EXPECT_TRUE(Tracking.IsCurrentViewBattleScreen());
	Tracking.ShowView("Shop");
	Tracking.HideView("Shop");
	EXPECT_THAT(Told(), ElementsAre("None > BattleScreenViewMediator", "BattleScreenViewMediator > Shop",
		"Shop > BattleScreenViewMediator"));
	EXPECT_EQ(Tracking.PreviousViewName(), "Shop");

	Tracking.HideView("BattleScreenViewMediator");
	EXPECT_TRUE(Tracking.IsCurrentViewBattleScreen()) << "until another one shows";
	EXPECT_THAT(Told(), IsEmpty());
}

TEST_F(ViewNavigationTrackingTest, AWindowThatHidesBelowAnotherDoesNotComeBack)
{
	for (const char* name : {"BattleScreenViewMediator", "Skills", "Shop"})
		Tracking.ShowView(name);
	Tracking.HideView("Skills");
	// Hidden or not, it stays the place to return to, while Skills is passed over.
	Tracking.HideView("BattleScreenViewMediator"); // which all others lead back to
	EXPECT_EQ(Tracking.CurrentViewName(), "Shop");
	Tracking.HideView("Shop");
	EXPECT_TRUE(Tracking.IsCurrentViewBattleScreen());
	EXPECT_THROW(Tracking.ShowView(""), ArgumentException);
}
