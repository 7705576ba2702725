/*
 * Checks that a saved game survives a change of the config in both directions, by comparing whole
 * documents as text. Each host has its own config, so the shortened one doesn't affect the others.
 */
#include "base/records/Json.h"
#include "metagame/config/battlepass/BattlePassSequenceSetConfig.h"
#include "metagame/config/missions/ArenaSetConfig.h"
#include "metagame/config/missions/EventMissionSetConfig.h"
#include "tests/metagame/rules/TestMetagame.h"

using namespace rooftop;

namespace {

// The game before its last update: one district, arena, event and track of rewards less.
struct EarlierVersion : TestMetagame
{
	EarlierVersion()
	{
		// Removes by index, so each list needs at least one item.
		auto dropLast = [](auto& list) { list.TakeAt(list.Count() - 1); };
		dropLast(Config().DistrictSet);
		dropLast(Config().ArenaSet->Items);
		dropLast(Config().EventMissionSet->Items);
		dropLast(Config().BattlePassSequenceSetConfig->Items);
		dropLast(Config().BattlePassSequenceSetConfig->CounterExperienceRewards);
	}
};

} // namespace

TEST(StartRefresh, AddsWhatAnUpdateBrings)
{
	TestMetagame fresh;
	fresh.StartNewGame();
	std::string expected = WriteDocument(fresh.State());

	EarlierVersion before;
	before.StartNewGame();
	std::string saved = WriteDocument(before.State());
	// Without a difference between the two versions the comparison below would prove nothing.
	EXPECT_NE(saved, expected);

	TestMetagame after;
	after.ContinueGame(saved);
	EXPECT_EQ(WriteDocument(after.State()), expected);
}

TEST(StartRefresh, KeepsWhatAnUpdateTakesAway)
{
	TestMetagame before;
	before.StartNewGame();
	std::string saved = WriteDocument(before.State());

	EarlierVersion after;
	after.ContinueGame(saved);
	// Entries whose config is gone must stay in the game, unchanged and in their place.
	EXPECT_EQ(WriteDocument(after.State()), saved);
}
