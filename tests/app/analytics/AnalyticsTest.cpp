#include "engine/phone/AppServicesStandIn.h"
#include "game/analytics/IAnalytics.h"
#include "game/analytics/IFirstSessionPlayTimeProvider.h"
#include "metagame/contents/ResourceContent.h"
#include "metagame/resources/Cash.h"
#include "metagame/rules/analytics/AnalyticSignals.h"
#include "metagame/rules/battlepass/BattlePassSignals.h"
#include "metagame/rules/districts/DistrictSignals.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/state/BattlePassState.h"
#include "metagame/state/GameState.h"
#include "tests/app/GameRuns.h"
#include "tests/app/analytics/ToldEvents.h"
#include "ui/badges/IVisualNotificationsService.h"

#include <gmock/gmock.h>

using namespace rooftop;
using testing::Contains;
using testing::ElementsAre;
using testing::EndsWith;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::SizeIs;

namespace {

struct AnalyticsOfARun : GameRuns
{
	// ASSERT macros can't be used in a constructor, so a failed login is thrown; the test then
	// fails before its body runs.
	AnalyticsOfARun()
	{
		if (!Run.Login())
			throw InvalidOperationException("The game didn't get to its login.");
	}

	IAnalytics& Reports() { return Run.Engine.Services().Resolve<IAnalytics>(); }

	void EarnCash(int times)
	{
		for (int i = 0; i < times; ++i)
			Run.Engine.Services().Signals().Fire(CashFlowAnalyticSignal{.Source = "Test", .Amount = 1});
	}

	GameRun Run{Folder};
};

} // namespace

TEST_F(AnalyticsOfARun, TellThePlayersSituationWithEveryEvent)
{
	// "Level" and "Sample" clash with names the game fills in itself, while "Own" does not. The
	// game's values win, so 99 is told as 1, and "Own" is passed through.
	Reports().SendProductEvent("Test", {{"Sample", "mine"}, {"Level", 99}, {"Own", true}});
	ASSERT_THAT(Told("Test"), SizeIs(1));
	const JsonNode event = Told("Test").front();

	std::vector<std::string> names;
	for (const JsonNode::Member& member : event.Members)
		names.push_back(member.Name);
	// The order is checked as well as the names. Three of the names end in a space, which belongs
	// to them.
	EXPECT_THAT(names, ElementsAre("Level", "IsOnline", "InBattle", "Session", "InGameTime", "BodyPosition", "SelectedHero",
		"CashBalance", "ToxinBalance", "Tags", "ProgressionScore", "IsIntLoaded", "IsRewLoaded ", "Quality ", "TimeMode ",
		"Campaign", "Side", "Encounter", "Chest", "Graffiti", "Camp", "PvP", "Sample", "Own", "LocaleCountry"));
	EXPECT_EQ(ValueOf(event, "Level"), "1") << "what every event tells counts";
	// ValueOf returns JSON text, so a string keeps its quotes while the number above has none.
	EXPECT_EQ(ValueOf(event, "InBattle"), "\"False\"");
	EXPECT_EQ(ValueOf(event, "SelectedHero"), "\"Korvex\"");
	EXPECT_EQ(ValueOf(event, "ProgressionScore"), R"({"Business":0,"Chinatown":0,"BattlePass":0})");
	EXPECT_EQ(ValueOf(event, "Campaign"), "0");
	EXPECT_NE(ValueOf(event, "Sample"), "\"mine\"");
	EXPECT_EQ(ValueOf(event, "LocaleCountry"), "\"US\"");
}

TEST_F(AnalyticsOfARun, NeverBreakWhatTheyTellOf)
{
	// Leaves out what was logged up to the login, so that the single exception counted below is
	// the one from this test.
	Run.Lines.clear();
	GameState& game = Run.Get<IGameStateStorage>()->Get();
	// The old state stays owned by this variable until the test ends, and the game is left with
	// none. The event can't be put together then: the exception is logged and doesn't reach
	// whoever fired the signal.
	const Owned<BattlePassState> pass = std::exchange(game.BattlePassState, {}); // as in a game of an older client
	EXPECT_NO_THROW(EarnCash(1));
	EXPECT_THAT(Told("CashFlow"), IsEmpty());
	EXPECT_THAT(Run.LoggedAs(LogType::Exception), SizeIs(1));

	game.BattlePassState = Make<BattlePassState>();
	EarnCash(1);
	// One event, not two: the report that failed is not sent later.
	EXPECT_THAT(Told("CashFlow"), SizeIs(1));
}

TEST_F(AnalyticsOfARun, FindEagerPlayersOnce)
{
	constexpr const char* EagerPlayer = "Played1000sInSession1And15CashflowIn72H";
	// Fifteen cash flows are not enough by themselves; the event comes after the play time has
	// been set and some frames have passed. The sixteenth cash flow at the end must not send it
	// again.
	EarnCash(15);
	EXPECT_THAT(Told(EagerPlayer), IsEmpty()) << "he hasn't stayed for long";

	Run.Get<IFirstSessionPlayTimeTrackerCheat>()->SetFirstSessionPlayTime(1);
	Run.Engine.Frames(100);
	EXPECT_THAT(Told(EagerPlayer), SizeIs(1));
	EXPECT_EQ(Run.Get<IFirstSessionPlayTimeProvider>()->Get(), Duration::FromSeconds(1));
	EXPECT_THAT(AppServicesStandIn::Current().Asked, Contains(HasSubstr(std::string("SendEvent ") + EagerPlayer)));
	EarnCash(1);
	EXPECT_THAT(Told(EagerPlayer), SizeIs(1));
}

TEST_F(AnalyticsOfARun, TellAppServicesStatisticsWhereTheyAreWanted)
{
	// SendAppEvent puts statistics around the caller's parameters and replaces a clashing
	// "Online", whereas AppEvent sends just what it is given.
	Reports().SendAppEvent("Full", {{"Online", "mine"}, {"Own", 2.0}});
	Reports().AppEvent("Bare", {{"Own", false}});
	std::vector<std::string>& asked = AppServicesStandIn::Current().Asked;
	EXPECT_THAT(asked, Contains("SendEvent Bare Own=\"False\""));
	EXPECT_THAT(asked, Contains(testing::StartsWith("SendEvent Full session_count=1 session_isFirst=\"True\" CurrentLevel=1 "
													"Online=\"True\" OpenedSkillsAmount=")));
	// The pattern is tied to the end of the line, so the caller's own parameter comes after the
	// statistics but before the score, which is last.
	EXPECT_THAT(asked, Contains(testing::ContainsRegex("CumulativeExpense=0 Own=2.0 PerformanceScore=[0-9]+$")));
}

TEST_F(AnalyticsOfARun, TellWhatPlayersReachAndCollect)
{
	SignalBus& signals = Run.Engine.Services().Signals();
	const std::shared_ptr<const IContent> cash = std::make_shared<ResourceContent>(Make<Cash>(250));
	// The signal carries the old and the new level, and the new one is told.
	signals.Fire(BattlePassLevelChangedSignal{4, 5});
	signals.Fire(BattlePassRewardCollectedSignal{{5, cash}, true});
	signals.Fire(DistrictProgressionLevelChangedSignal{DistrictId("Harbour"), 0, 1});
	// A reward without content is told as an empty text, and a district's reward as not premium.
	signals.Fire(DistrictProgressionRewardCollectedSignal{{1, nullptr}, DistrictId("Harbour")});
	// Joins the named values of all events of one kind in the order of sending, each followed by a
	// space, so one comparison covers number, order and values.
	auto values = [](const std::string& event, std::initializer_list<const char*> names) {
		std::string told;
		for (const JsonNode& node : Told(event))
			for (const char* name : names)
				told += ValueOf(node, name) + " ";
		return told;
	};
	EXPECT_EQ(values("ProgressionLevelAchieved", {"ProgressionName", "ProgressionLevel"}), "\"BattlePass\" 5 \"Harbour\" 1 ");
	EXPECT_EQ(values("ProgressionRewardClaimed", {"ProgressionName", "RewardTakenLevel", "Reward", "IsPremium"}),
		"\"BattlePass\" 5 \"Cash 250\" true \"Harbour\" 1 \"\" false ");

	AttributionStandIn::Current().Asked.clear();
	auto badges = Run.Get<IVisualNotificationsService>();
	// The event marks a rise from 0: the steps 0 to 1, 1 to 1, 1 to 0 and 0 to 1 contain two of
	// them, hence two events.
	for (int amount : {0, 1, 1, 0, 1})
		badges->SetAmount("WeeklyDailyRewardAvailable", amount);
	EXPECT_EQ(values("DailyRewardAvailable", {"RewardDay"}), "1 1 ");
}
