/*
 * Checks what the game remembers about a player: logins, tags, statistics, tutorials and the
 * nickname. Each test has its own TestMetagame and goes through one rule object, sometimes setting
 * the raw state directly to stand for something that happened elsewhere. Times come from a clock
 * that tests can set, so logins can be placed on chosen days and timestamps compared exactly.
 * Several tests pin down the difference between a value that is missing and one that is zero,
 * false or empty.
 */
#include "metagame/rules/player/Player.h"
#include "base/Errors.h"
#include "base/time/WallClock.h"
#include "metagame/rules/player/TutorialForceUpdateSignal.h"
#include "metagame/state/CampaignProgressState.h"
#include "metagame/state/InAppPurchaseStatsState.h"
#include "metagame/state/InternalStatsState.h"
#include "metagame/state/PlayerState.h"
#include "metagame/state/TutorialProgressState.h"
#include "tests/ErrorOf.h"
#include "tests/metagame/rules/TestMetagame.h"

using namespace rooftop;
using testing::ElementsAre;
using testing::IsEmpty;
using testing::Optional;

TEST(Logins, AreCountedByUniversalDay)
{
	TestMetagame game;
	// The order matters, as each login is judged against the one before. Ten past midnight starts
	// a new count although only 20 minutes have passed. A date before the last one doesn't start a
	// new count: the 1 of March 3 goes on to 2.
	struct
	{
		DateTime Time;
		int Count;
	} logins[] = {
		{DateTime(2026, 3, 2, 9, 0, 0), 1},
		{DateTime(2026, 3, 2, 23, 50, 0), 2},
		{DateTime(2026, 3, 3, 0, 10, 0), 1},
		{DateTime(2026, 3, 2, 12, 0, 0), 2}, // the device's clock was set back
		{DateTime(2026, 3, 9, 12, 0, 0), 1},
	};
	for (const auto& [time, count] : logins)
	{
		// The time has to be set before the login is registered, since the login reads the clock.
		WallClock::Current().SetUtcNow(time);
		game.Logins.RegisterLogin();
		EXPECT_EQ(game.Logins.GetTodayLoginCount(), count) << time.ToString();
	}
}

TEST(PlayerTags, AreSavedExceptForThoseAboutPurchases)
{
	TestMetagame game;
	EXPECT_THAT(game.Tags.GetAllActiveTags(), IsEmpty());
	EXPECT_TRUE(game.Tags.IsTagExist("HasNoAds"));
	EXPECT_FALSE(game.Tags.IsTagActive("HasNoAds"));

	// Whether this tag is active follows from the purchase state, so the value set here has no
	// effect.
	game.Tags.SetTagActive("HasNoAds", true); // isn't asked
	game.Tags.SetTagActive("Spender", true);
	game.Tags.SetTagActive("Explorer", false);
	EXPECT_THAT(game.Tags.GetAllActiveTags(), ElementsAre("Spender"));
	EXPECT_TRUE(game.Tags.IsTagExist("Explorer"));
	// A tag that was set to false is known and inactive, but asking for one that was never set
	// throws.
	EXPECT_THROW(game.Tags.IsTagActive("Collector"), KeyNotFoundException);

	// These two fields alone switch on HasNoAds and IsPayer; neither is set as a tag.
	game.State().IsNoAdsPurchased = true;
	game.State().InAppPurchaseStats->Count = 1;
	EXPECT_THAT(game.Tags.GetAllActiveTags(), ElementsAre("HasNoAds", "Spender", "IsPayer"));
}

TEST(Statistics, CountWhatIsNamed)
{
	TestMetagame game;
	EXPECT_EQ(game.Stats.GetStatValue("Jumps"), 0);
	game.Stats.IncrementStatValue("Jumps");
	game.Stats.IncrementStatValue("Jumps");
	EXPECT_EQ(game.Stats.GetStatValue("Jumps"), 2);
	EXPECT_EQ(ErrorOf([&] { game.Stats.GetStatValue(""); }), "Argument 'statName' can't be empty.");
}

TEST(Statistics, StayAtTheirLimit)
{
	TestMetagame game;
	// The sum of 4,000,000,000 doesn't fit into a 32-bit int, so the total stops at the largest
	// value instead of wrapping around to a negative one.
	game.Stats.IncrementCumulativeIncome(2'000'000'000);
	game.Stats.IncrementCumulativeIncome(2'000'000'000);
	EXPECT_EQ(game.Stats.CumulativeIncome(), 2'147'483'647);
}

TEST(Statistics, KnowTheAdsThatWereWatched)
{
	TestMetagame game;
	game.State().CampaignProgress->CurrentLevel = 7;
	game.Stats.WatchRewardedAd();
	EXPECT_EQ(game.Stats.RewardedAdWatchedCount(), 1);
	EXPECT_EQ(game.Stats.RewardedAdLastWatchedAtCampaignLevel(), 7);
	// Equality works only while the test clock stands still between the two readings.
	EXPECT_EQ(game.State().InternalStats->LastRewardedWatched, DateTime::UtcNow());

	const InterstitialPlacementName start("Start"), mission("Mission");
	// A placement that was never shown has no value, which is different from a count of 0.
	EXPECT_EQ(game.Stats.TryGetInterstitialShowCount(start), std::nullopt);
	EXPECT_EQ(game.Stats.TryGetLastInterstitialShowTime(start), std::nullopt);
	game.Stats.WatchInterstitialAd(start);
	game.Stats.WatchInterstitialAd(start);
	game.Stats.WatchInterstitialAd(mission);
	// The time of the last show is written by a call of its own, apart from the count.
	game.Stats.WriteLastInterstitialShowTime(start);
	EXPECT_THAT(game.Stats.TryGetInterstitialShowCount(start), Optional(2));
	EXPECT_EQ(game.Stats.InterstitialAdWatchedCount(), 3);
	EXPECT_EQ(game.Stats.TryGetLastInterstitialShowTime(start), DateTime::UtcNow());
}

TEST(Statistics, RoundTheShareOfSlowFramesToTheEvenPercent)
{
	TestMetagame game;
	EXPECT_EQ(game.Stats.GetAvgSlowFrameRatio(5), std::nullopt);
	game.Stats.AddSlowFrameRatio(1, 0.125);
	// 12.5 percent lies halfway between 12 and 13 and goes to the even 12.
	EXPECT_THAT(game.Stats.GetAvgSlowFrameRatio(1), Optional(12));
	// A second ratio for the same level replaces the first: 13.5 becomes 14, whereas the average
	// of both would have given 13.
	game.Stats.AddSlowFrameRatio(1, 0.135);
	EXPECT_THAT(game.Stats.GetAvgSlowFrameRatio(1), Optional(14));

	int level = 0;
	for (double ratio : {0.10, 0.20, 0.25})
		game.Stats.AddSlowFrameRatio(++level, ratio);
	// The average covers levels up to and including the one asked for. For 2 it is (10 + 20) / 2 =
	// 15, for 3 it is 55 / 3, rounded to 18. Asking for 7 gives 18 again: levels without a ratio
	// don't count as 0, and level 8 lies beyond it. Level 0 has nothing to average.
	game.Stats.AddSlowFrameRatio(8, 0.9);
	EXPECT_THAT(game.Stats.GetAvgSlowFrameRatio(2), Optional(15));
	EXPECT_THAT(game.Stats.GetAvgSlowFrameRatio(3), Optional(18));
	EXPECT_THAT(game.Stats.GetAvgSlowFrameRatio(7), Optional(18));
	EXPECT_EQ(game.Stats.GetAvgSlowFrameRatio(0), std::nullopt);
}

TEST(Tutorials, AreDoneOnce)
{
	TestMetagame game;
	game.Tutorials.CompleteSequence(TutorialSequenceId::SkillLevelUp);
	game.Tutorials.CompleteSequence(TutorialSequenceId::BattlePass);
	// Completing a sequence again doesn't list it twice or move it, but it does save once more.
	game.Tutorials.CompleteSequence(TutorialSequenceId::SkillLevelUp);
	EXPECT_TRUE(game.Tutorials.IsSequenceCompleted(TutorialSequenceId::BattlePass));
	EXPECT_FALSE(game.Tutorials.IsSequenceCompleted(TutorialSequenceId::GadgetEquip));
	EXPECT_THAT(game.Tutorials.GetCompletedSequences().Items(),
		ElementsAre(TutorialSequenceId::SkillLevelUp, TutorialSequenceId::BattlePass));
	EXPECT_THAT(game.Told(), ElementsAre("Save", "Save", "Save"));

	game.Tutorials.AddEvent(TutorialEventId::StartBusinessProgressionTutorial);
	// Both ids mean the same event, and the two calls together cause just one signal and one save.
	game.Tutorials.AddEvent(TutorialEventId("StartProgressionTutorial")); // its saved name
	EXPECT_THAT(game.Told(), ElementsAre("TutorialForceUpdateSignal", "Save"));
	EXPECT_TRUE(game.Tutorials.HasEvent(TutorialEventId::StartBusinessProgressionTutorial));

	EXPECT_EQ(ErrorOf([&] { game.Tutorials.AddEvent({}); }), "Argument 'tutorialEventId' can't be null.");
	EXPECT_EQ(ErrorOf([&] { game.Tutorials.CompleteSequence(TutorialSequenceId("")); }),
		"Argument 'tutorialSequenceId' can't be empty.");
}

TEST(PlayerOfTheGame, KeepsTheNicknameUnlessThereIsANewOne)
{
	TestMetagame game;
	Player player(game.State().Player.Share());
	player.ChangeNickname("Night Owl");
	// The empty name is refused before anything changes, so the old one remains.
	EXPECT_EQ(ErrorOf([&] { player.ChangeNickname(""); }), "Argument 'nickname' can't be empty.");
	EXPECT_EQ(player.Nickname(), Text("Night Owl"));
}
