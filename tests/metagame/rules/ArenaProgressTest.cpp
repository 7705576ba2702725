/*
 * Plays through arenas in a full test game and checks rewards, signals and the reported progress.
 * The service enters, completes and leaves arenas; the set from the provider describes the result.
 * An arena has to be entered before missions can be won in it, and the numbers of wins below
 * depend on the arenas' configured rewards.
 */
#include "metagame/contents/CharacterContent.h"
#include "metagame/contents/CharacterSkinContent.h"
#include "metagame/info/IArenaViewInfo.h"
#include "metagame/rules/analytics/AnalyticSignals.h"
#include "metagame/rules/game/GameRefresh.h"
#include "metagame/rules/missions/ArenaSet.h"
#include "metagame/rules/missions/ArenaSignals.h"
#include "metagame/rules/missions/IArenaProgressService.h"
#include "metagame/rules/missions/IArenaSetProvider.h"
#include "tests/ErrorOf.h"
#include "tests/metagame/rules/TestMetagame.h"

using namespace rooftop;
using testing::ElementsAre;

namespace {

const ArenaId yard("Ruved"), ice("Snow");

struct ArenaProgress : testing::Test, TestMetagame
{
	ArenaProgress()
	{
		StartNewGame();
		// Drops what starting the game announced, so that tests see only their own signals.
		Told();
	}

	void Win(int missions)
	{
		for (; missions > 0; --missions)
			Progress().CompleteMission();
	}

	// Fetched anew at each call, so that it reflects the latest win.
	ArenaSet Set() { return Get<IArenaSetProvider>().Get(); }
	IArenaProgressService& Progress() { return Get<IArenaProgressService>(); }
};

} // namespace

TEST_F(ArenaProgress, GivesWhatItShowed)
{
	Progress().EnterArena(yard);
	EXPECT_THAT(Told(), ElementsAre("Save", "ArenaEnteredSignal"));

	// It has to listen before the wins, or their cash flows would be missed.
	Heard<CashFlowAnalyticSignal> flows(*this);
	int cash = CashInHand();
	Win(4); // the third gives twice as much
	// Three wins at 150 and one at 300 make 750, which is five times 150.
	EXPECT_EQ(CashInHand(), cash + 5 * 150);
	ASSERT_EQ(flows.size(), 4u);
	EXPECT_EQ(flows[0].Source, "RuvedArenaCompleted");

	CharacterSkinContent classic(CharacterSkinId("KorvexClassic"));
	// The skin is announced after four wins and appears among the current rewards after the fifth.
	ASSERT_EQ(Set().NextRewards().size(), 1u);
	EXPECT_TRUE(Set().NextRewards()[0]->IsMatch(classic));
	Win(1);
	EXPECT_TRUE(Set().CurrentRewards()[0]->IsMatch(classic));
	EXPECT_TRUE(Rewards.HasUniqueContent(classic));
}

TEST_F(ArenaProgress, PaysWhoeverHasItsHeroAlready)
{
	// Having the hero beforehand makes the twelfth win pay at least 3000 cash.
	Give(CharacterContent(CharacterId::Ruved, 1));
	Progress().EnterArena(yard);
	Win(11);
	const int cash = CashInHand();
	Win(1);
	EXPECT_GE(CashInHand(), cash + 3000);
}

TEST_F(ArenaProgress, IsMadeInOneArenaAtATime)
{
	// The two spaces are part of the expected message.
	std::string outside = "Current arena  does not exists. Enter arena first.";
	EXPECT_EQ(ErrorOf([&] { Win(1); }), outside);
	EXPECT_EQ(ErrorOf([&] { Progress().ExitArena(ArenaMissionFailReason::PlayerDead); }), outside);

	Progress().EnterArena(ice);
	Win(2);
	Heard<ArenaExitedSignal> exits(*this);
	Told();
	Progress().ExitArena(ArenaMissionFailReason::PlayerDead);
	EXPECT_THAT(Told(), ElementsAre("Save", "ArenaExitedSignal"));
	ASSERT_EQ(exits.size(), 1u);
	EXPECT_EQ(exits[0].Reason, ArenaMissionFailReason::PlayerDead);
	EXPECT_EQ(exits[0].CurrentArenaId, ice);
	// Two missions are won, so the player was in the third level.
	EXPECT_EQ(exits[0].CurrentArenaLevel, 3);
	EXPECT_EQ(ErrorOf([&] { Set().NextRewards(); }), outside);

	Progress().EnterArena(yard);
	// A refresh leaves the arena, but the two wins in the other one stay counted. An arena never
	// entered counts as 0.
	Get<GameRefresh>().Run(); // the game was closed inside
	EXPECT_TRUE(Set().CurrentArenaId().IsMissing());
	EXPECT_EQ(Set().GetCompletedMissionsCount(ice), 2);
	EXPECT_EQ(Set().GetCompletedMissionsCount(ArenaId("Cellar")), 0);
}

TEST_F(ArenaProgress, LeadsToSkins)
{
	auto skin = [&] { return Set().CurrentContentItemViewInfo().ContentItemIcon; };
	Progress().EnterArena(ice);
	std::vector<bool> isProgressShown;
	// Looks before each win, at 0, 1 and 2 wins; the loop ends with three wins made.
	for (int level = 0; level < 3; ++level, Win(1))
		isProgressShown.push_back(Set().IsProgressPopupShow());
	EXPECT_THAT(isProgressShown, ElementsAre(true, false, true));
	// This is the fourth win. The next skin is shown from the fifth on and stays after the tenth.
	Win(1);
	EXPECT_EQ(skin(), SpriteAssetId("Icon_VuvaVorEclipse"));
	Win(1);
	EXPECT_EQ(skin(), SpriteAssetId("Icon_RuvedArctic"));
	Win(5);
	EXPECT_EQ(skin(), SpriteAssetId("Icon_RuvedArctic")) << "that was the last one";

	Progress().EnterArena(yard);
	EXPECT_FALSE(Set().IsProgressPopupShow()) << "it has a screen instead";
}
