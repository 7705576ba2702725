/*
 * Plays the weekly calendar through the services of a started game: rewards are collected through
 * the sequence service, then the calendar is read back from the provider to see what changed.
 * Config, clock and saved state are changed between the calls, and the next call has to notice.
 * Told() hands over what was saved and signalled since it was last asked, so the fixture empties
 * it once the game has started.
 */
#include "base/records/Json.h"
#include "base/time/WallClock.h"
#include "metagame/config/dailyrewards/DailyRewardCheatConfig.h"
#include "metagame/config/dailyrewards/DailyRewardSequenceConfig.h"
#include "metagame/config/dailyrewards/IDailyRewardSequenceConfiguration.h"
#include "metagame/contents/BattlePassContent.h"
#include "metagame/contents/CharacterSkinContent.h"
#include "metagame/contents/NoAdsContent.h"
#include "metagame/resources/Cash.h"
#include "metagame/rules/dailyrewards/DailyRewardSequence.h"
#include "metagame/rules/dailyrewards/IDailyRewardSequenceInitializeService.h"
#include "metagame/rules/dailyrewards/IDailyRewardSequenceProvider.h"
#include "metagame/rules/dailyrewards/IDailyRewardSequenceService.h"
#include "metagame/state/CollectRewardLogEntry.h"
#include "tests/ErrorOf.h"
#include "tests/metagame/rules/TestMetagame.h"

using namespace rooftop;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

const DailyRewardSequenceId weekly = DailyRewardSequenceId::Weekly;

struct Calendars : testing::Test, TestMetagame
{
	Calendars()
	{
		StartNewGame();
		Told();
	}

	IDailyRewardSequenceService& Rewards() { return Get<IDailyRewardSequenceService>(); }
	DailyRewardSequence Calendar() { return Get<IDailyRewardSequenceProvider>().Get(weekly); }

	// Collects without moving the clock, so several days can be taken at one moment; the running
	// timer doesn't stop the service.
	void Collect(int days)
	{
		for (; days > 0; --days)
			Rewards().CollectCurrentDailyReward(weekly);
	}
};

} // namespace

TEST_F(Calendars, ComeAtMidnightAndWaitForThePlayer)
{
	// Half a minute before midnight: after 29 seconds the next reward is still one second away.
	WallClock::Current().SetUtcNow(DateTime(2026, 3, 2, 23, 59, 30, DateTimeKind::Universal));
	Rewards().CollectCurrentDailyReward(weekly);
	EXPECT_THAT(Told(), ElementsAre("Save", "Save", "CashFlowAnalyticSignal", "DailyRewardCollectedSignal"));
	Wait(Duration::FromSeconds(29));
	EXPECT_FALSE(Calendar().HasRewardToCollect());
	Wait(Duration::FromSeconds(1));
	EXPECT_TRUE(Calendar().HasRewardToCollect());

	// Days that are missed neither skip a reward nor start the week again.
	Wait(Duration::FromDays(10));
	EXPECT_EQ(Calendar().CurrentDay(), 2);
}

TEST_F(Calendars, ComeSoonerForTesters)
{
	Get<IDailyRewardSequenceConfiguration>().GetCheatConfig() = {.UseCustomDelay = true, .DailyRewardTimerMinutes = 2};
	Collect(1);
	EXPECT_EQ(Calendar().DailyRewardTimer().RemainingTime(), Duration::FromMinutes(2));
}

TEST_F(Calendars, AreCashForASkinThatIsThere)
{
	Collect(5);
	// Asks again on every call, because the label depends on what the player owns by then. Index 5
	// is day 6.
	auto labelOfDay6 = [&] { return Rewards().GetDailyRewards(weekly)[5].LocalizedRewardLabelKey; };
	EXPECT_EQ(labelOfDay6(), LocalizationId("Skin/KorvexNeon"));
	Give(CharacterSkinContent(CharacterSkinId("KorvexNeon")));
	EXPECT_EQ(labelOfDay6(), LocalizationId("Reward/Cash"));
	int cash = Wallet.GetCash().Amount.Value();
	Collect(1);
	EXPECT_EQ(Wallet.GetCash().Amount.Value(), cash + 1500);
	EXPECT_TRUE(Calendar().CollectedRewardsLog()[5].IsAlternateReward);
}

TEST_F(Calendars, GiveNothingAwayThatIsSoldForMoney)
{
	Collect(7);
	EXPECT_FALSE(TestMetagame::Rewards.HasUniqueContent(BattlePassContent()));
	EXPECT_FALSE(TestMetagame::Rewards.HasUniqueContent(NoAdsContent()));
}

TEST_F(Calendars, EndWithTheLastDayThatIsLeft)
{
	Collect(4);
	// Four rewards are collected and three days remain, so the count is already past the end and
	// must still read as finished.
	List<Owned<DailyRewardConfig>>& days = Config().DailyRewardSequenceSet[0]->DailyRewardSet;
	while (days.Count() > 3)
		days.TakeAt(3);
	EXPECT_TRUE(Calendar().IsAllRewardsCollected());
	// The written state shows that the refused collection changed nothing.
	std::string before = WriteDocument(State());
	EXPECT_EQ(ErrorOf([&] { Collect(1); }), "Can't get current reward. All rewards has been collected.");
	EXPECT_EQ(WriteDocument(State()), before);
}

TEST_F(Calendars, AreEnteredForTheFirstTimeOnce)
{
	EXPECT_TRUE(Rewards().TryFirstEnter(weekly));
	EXPECT_THAT(Told(), ElementsAre("Save"));
	EXPECT_FALSE(Rewards().TryFirstEnter(weekly));
	EXPECT_THAT(Told(), IsEmpty());
}
