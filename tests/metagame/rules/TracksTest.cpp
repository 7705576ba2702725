/*
 * Plays through the battle pass, the daily calendar, the arenas and the campaign on a newly
 * started game. Progress comes in as in the game, through metrics and completed levels, and the
 * tests then ask the providers or the wallet what came of it. When a test ends, the fixture also
 * checks that the state it reached can be saved and loaded.
 */
#include "base/records/Json.h"
#include "metagame/resources/Cash.h"
#include "metagame/rules/battlepass/BattlePass.h"
#include "metagame/rules/battlepass/BattlePassSequence.h"
#include "metagame/rules/battlepass/IBattlePassInitializeService.h"
#include "metagame/rules/battlepass/IBattlePassProvider.h"
#include "metagame/rules/battlepass/IBattlePassSequenceService.h"
#include "metagame/rules/dailyrewards/DailyRewardSequence.h"
#include "metagame/rules/dailyrewards/IDailyRewardSequenceInitializeService.h"
#include "metagame/rules/dailyrewards/IDailyRewardSequenceProvider.h"
#include "metagame/rules/dailyrewards/IDailyRewardSequenceService.h"
#include "metagame/rules/districts/IDistrictService.h"
#include "metagame/rules/missions/ArenaSet.h"
#include "metagame/rules/missions/IArenaProgressService.h"
#include "metagame/rules/missions/IArenaService.h"
#include "metagame/rules/missions/IArenaSetProvider.h"
#include "metagame/rules/missions/ICampaignService.h"
#include "metagame/rules/missions/IEventMissionInitializeService.h"
#include "tests/ErrorOf.h"
#include "tests/metagame/rules/TestMetagame.h"

using namespace rooftop;

namespace {

// The default game with its tracks, calendars and shop, refreshed as at a start.
struct Tracks : testing::Test, TestMetagame
{
	Tracks()
	{
		StartNewGame();
	}

	// Writes the state, reads it back and writes it again: a field that is lost or changed on the
	// way makes the texts differ. The state still exists here, since the base that holds it is
	// destroyed afterwards.
	~Tracks() override
	{
		std::string document = WriteDocument(State());
		EXPECT_EQ(WriteDocument(*ReadDocument<GameState>(document)), document);
	}

	// One metric for each enemy, all in the same district; zero or less writes none.
	void Kill(int enemies)
	{
		for (; enemies > 0; --enemies)
			Metrics.WriteMetric(KillEnemyMetric{DistrictId::Business});
	}

	int CashInHand() const { return Wallet.GetCash().Amount.Value(); }
};

} // namespace

TEST_F(Tracks, KillsRaiseTheBattlePassWhoseRewardsComeInOrderAndOnce)
{
	auto& rewards = Get<IBattlePassSequenceService>();
	Kill(5);
	EXPECT_EQ(Get<IBattlePassProvider>().Get().Experience(), 0) << "it opens with the second level of the campaign";

	Get<ICampaignService>().CompleteLevel();
	Kill(100);
	// Fetched after the kills, so that it shows the level they led to.
	BattlePass pass = Get<IBattlePassProvider>().Get();
	EXPECT_EQ(pass.LevelInfo().Level, 1);

	BattlePassSequence free = pass.GetSequence(BattlePassSequenceId::Free);
	EXPECT_TRUE(free.CanCollectReward(1));
	EXPECT_FALSE(free.CanCollectReward(2));
	EXPECT_NE(rewards.CollectReward(BattlePassSequenceId::Free, 1), nullptr);
	// The refused second collection must throw before it changes anything, so the whole state is
	// compared and not just the reward.
	std::string before = WriteDocument(State());
	EXPECT_EQ(ErrorOf([&] { rewards.CollectReward(BattlePassSequenceId::Free, 1); }),
		"Can't collect current reward now.");
	EXPECT_EQ(WriteDocument(State()), before);
}

TEST_F(Tracks, TheCalendarGivesOneDayAtATime)
{
	auto& calendar = Get<IDailyRewardSequenceService>();
	auto& sequences = Get<IDailyRewardSequenceProvider>();
	// Taken as a starting point, so the test doesn't depend on how much cash a new game brings.
	int cash = CashInHand();
	EXPECT_TRUE(sequences.Get(DailyRewardSequenceId::Weekly).HasRewardToCollect());
	calendar.CollectCurrentDailyReward(DailyRewardSequenceId::Weekly);
	EXPECT_EQ(CashInHand(), cash + 100);
	// The first day is collected, and the next one has to wait for a new date, not for 24 hours:
	// 15 are enough from nine o'clock.
	EXPECT_FALSE(sequences.Get(DailyRewardSequenceId::Weekly).HasRewardToCollect());

	Wait(Duration::FromHours(15)); // midnight
	EXPECT_TRUE(sequences.Get(DailyRewardSequenceId::Weekly).HasRewardToCollect());
	// Day 1 was collected above, so six more calls finish the week. The clock stays at the same
	// midnight meanwhile.
	for (int day = 2; day <= 7; ++day)
		calendar.CollectCurrentDailyReward(DailyRewardSequenceId::Weekly);
	EXPECT_TRUE(sequences.Get(DailyRewardSequenceId::Weekly).IsAllRewardsCollected());
}

TEST_F(Tracks, ArenasCountTheirMissionsAndTheCampaignItsCash)
{
	auto& arenas = Get<IArenaProgressService>();
	arenas.EnterArena(ArenaId("RooftopArena"));
	arenas.CompleteMission();
	EXPECT_EQ(Get<IArenaSetProvider>().Get().CompletedMissionsCount(), 1);

	// Taken after the arena mission, so only the campaign's cash is counted.
	int cash = CashInHand();
	Get<ICampaignService>().CompleteLevel();
	EXPECT_EQ(CashInHand(), cash + 150);
	// The factor covers the whole reward, of which 150 is already paid: three times 150 is 450, so
	// another 300 arrives.
	Get<ICampaignService>().MultiplyLastRegularCashReward(3);
	EXPECT_EQ(CashInHand(), cash + 450);
	Get<ICampaignService>().FailLevel();
	EXPECT_EQ(Levels.CurrentLevel(), 3);
}
