/*
 * Checks the set of skins a player has, the goals that unlock skins, and how signals and metrics
 * are printed. A set is a view of the saved state, matched with the config: entries unknown to the
 * config stay saved but aren't listed. A goal is made by the factory from a skin's configuration
 * and a state that the caller shares with it, and it takes metrics one at a time, answering
 * whether each one counted.
 */
#include "base/Errors.h"
#include "base/records/Print.h"
#include "metagame/config/GameConfig.h"
#include "metagame/config/skins/CharacterSkinUnlockerSetConfig.h"
#include "metagame/config/skins/ICharacterSkinUnlockerConfig.h"
#include "metagame/rules/skins/CharacterSkinSet.h"
#include "metagame/rules/skins/ICharacterSkinGoalFactory.h"
#include "metagame/rules/skins/IGoal.h"
#include "metagame/rules/skins/SkinSignals.h"
#include "metagame/state/CharacterSkinSetState.h"
#include "metagame/state/CharacterSkinUnlockerSetState.h"
#include "tests/ErrorOf.h"
#include "tests/metagame/config/GivenConfig.h"
#include "tests/metagame/rules/TestMetagame.h"

using namespace rooftop;
using testing::ElementsAre;

namespace {

const CharacterSkinId classic("KorvexClassic"), stone("VaruStone");

std::vector<std::string> Names(const std::vector<const CharacterSkin*>& skins)
{
	std::vector<std::string> names;
	for (const CharacterSkin* skin : skins)
		names.emplace_back(skin->Id.View());
	return names;
}

} // namespace

TEST(PlayersSkins, AreListedByHero)
{
	TestMetagame game;
	CharacterSkinSet skins = game.Skins.Get();
	// The second classic is ignored, so three skins are listed, in the order in which they were
	// added.
	for (CharacterSkinId id : {classic, stone, night, classic})
		skins.AddSkin(id);
	EXPECT_THAT(Names(skins.Skins()), ElementsAre("KorvexClassic", "VaruStone", "KorvexNight"));
	EXPECT_THAT(Names(skins.GetObtainedSkins(CharacterId::Korvex)), ElementsAre("KorvexClassic", "KorvexNight"));
	EXPECT_THAT(Names(skins.GetNotObtainedSkins(CharacterId::Korvex)), ElementsAre("KorvexDefault", "KorvexNeon"));
	// Another set sees the skin as well, because both work on the same saved state.
	EXPECT_TRUE(game.Skins.Get().HasSkin(night));
	// FindSkin looks among the player's skins and gives null, whereas GetSkin describes a skin
	// that the player doesn't have.
	EXPECT_EQ(skins.FindSkin(CharacterSkinId("KorvexNeon")), nullptr);
	EXPECT_EQ(skins.GetSkin(CharacterSkinId("KorvexNeon")).IconId, SpriteAssetId("Icon_KorvexNeon"));
}

TEST(PlayersSkins, DontCountOnceTheyAreRetired)
{
	TestMetagame game;
	CharacterSkinId retired("KorvexCarnival");
	// The entry is put into the state directly, as a saved game would bring it, because AddSkin
	// refuses a skin without a config.
	game.State().SkinSet->Skins.Add(Make<CharacterSkinState>(retired));
	CharacterSkinSet skins = game.Skins.Get();
	skins.AddSkin(night);
	EXPECT_THAT(Names(skins.GetObtainedSkins(CharacterId::Korvex)), ElementsAre("KorvexNight"));
	EXPECT_FALSE(skins.HasSkin(retired));
	// The retired skin is hidden from the lists but not removed: it is saved next to the one just
	// added.
	EXPECT_EQ(game.State().SkinSet->Skins.Count(), 2);
	EXPECT_EQ(ErrorOf([&] { skins.AddSkin(retired); }),
		"Can't find CharacterSkinConfig for character skin KorvexCarnival");
}

TEST(SkinGoals, CountWhatTheyAskFor)
{
	// Pairs a goal's config with metrics and whether they count. A mission needs a listed family
	// and a reward screen, so an empty list of families counts nothing. A box goal compares the
	// district even when it names none: it then takes the chest without a district and refuses the
	// one in Business. Killing an enemy counts with or without a district.
	struct
	{
		std::string Goal;
		std::vector<std::pair<IGameMetric, bool>> Metrics;
	} cases[] = {
		{R"({ "$type": "CompleteMissionGoalConfig", "IncludeFamily": ["Side", "Portal"] })", {
			{CompleteMissionMetric{MissionFamily::Side, MissionType::Fight, true}, true},
			{CompleteMissionMetric{MissionFamily::Side, MissionType::Fight, false}, false},
			{CompleteMissionMetric{MissionFamily::Campaign, MissionType::Fight, true}, false},
			{KillEnemyMetric(), false}}},
		{R"({ "$type": "CompleteMissionGoalConfig", "IncludeFamily": [] })", {
			{CompleteMissionMetric{MissionFamily::Side, MissionType::Fight, true}, false}}},
		{R"({ "$type": "KillEnemyGoalConfig" })", {
			{KillEnemyMetric{DistrictId::Business}, true},
			{KillEnemyMetric(), true},
			{OpenLootBoxMetric(), false}}},
		{R"({ "$type": "OpenLootBoxGoalConfig", "LootBoxType": "Graffiti", "DistrictId": "Chinatown" })", {
			{OpenLootBoxMetric{LootBoxType::Graffiti, DistrictId::Chinatown}, true},
			{OpenLootBoxMetric{LootBoxType::Graffiti, DistrictId::Business}, false},
			{OpenLootBoxMetric{LootBoxType::Chest, DistrictId::Chinatown}, false}}},
		{R"({ "$type": "OpenLootBoxGoalConfig", "LootBoxType": "Chest" })", {
			{OpenLootBoxMetric{LootBoxType::Chest}, true},
			{OpenLootBoxMetric{LootBoxType::Chest, DistrictId::Business}, false}}},
		{R"({ "$type": "CompleteArenaGoalConfig", "IncludeArenaIds": ["Ruved"] })", {
			{CompleteArenaMetric{ArenaId("Ruved")}, true},
			{CompleteArenaMetric{ArenaId("Snow")}, false}}},
	};
	TestMetagame game;
	// The loop writes its own unlockers into this config before it asks the factory, so the goal
	// made for night is the one of the current row.
	auto& unlockers = game.Config().CharacterSkinUnlockerSet;
	for (const auto& [config, metrics] : cases)
	{
		SCOPED_TRACE(config);
		GivenConfig::Write(unlockers, R"({ "Items": [{ "$type": "CharacterSkinGoalUnlockerConfig",
			"CharacterSkinId": "KorvexNight", "Goal": )" + config + "}] }");
		// The state is new for each row, so its count starts at 0 again. The test keeps a pointer
		// to it to see what the goal writes.
		auto state = std::make_shared<GoalState>();
		std::unique_ptr<IGoal> goal = game.Get<ICharacterSkinGoalFactory>().Create(night, state);
		int expected = 0;
		for (const auto& [metric, counts] : metrics)
		{
			// On failure the index tells which kind of metric it was.
			EXPECT_EQ(goal->ConsumeMetric(metric), counts) << metric.index();
			// A metric that counts adds 1 and another adds 0, so the state is checked for not
			// moving as well.
			EXPECT_EQ(state->Current, expected += counts);
		}
	}
}

TEST(SkinGoals, GoOnCountingBeyondTheirTarget)
{
	TestMetagame game;
	// From 498 the first enemy leads to 499, just short of the target. Three more make 502, and
	// the goal keeps consuming metrics after it is reached at 500.
	auto state = std::make_shared<GoalState>(498);
	std::unique_ptr<IGoal> goal =
		game.Get<ICharacterSkinGoalFactory>().Create(CharacterSkinId("ZuveruzoPatched"), state);
	EXPECT_EQ(goal->Target(), 500);
	EXPECT_TRUE(goal->ConsumeMetric(KillEnemyMetric()));
	EXPECT_FALSE(goal->IsReached());
	for (int i = 0; i < 3; ++i)
		EXPECT_TRUE(goal->ConsumeMetric(KillEnemyMetric()));
	EXPECT_TRUE(goal->IsReached());
	EXPECT_EQ(goal->Current(), 502);
}

TEST(SkinGoals, MustBeConfigured)
{
	TestMetagame game;
	// Returns the text of the error, so the two ways to fail can be told apart: KorvexNight has an
	// unlocker without a goal, RuvedTorn has no unlocker.
	auto create = [&](const char* skin) {
		return ErrorOf([&] {
			game.Get<ICharacterSkinGoalFactory>().Create(CharacterSkinId(skin), std::make_shared<GoalState>());
		});
	};
	EXPECT_EQ(create("KorvexNight"), // comes with an offer
		"The character skin unlocker configuration for skin KorvexNight doesn't contains goal configuration.");
	EXPECT_EQ(create("RuvedTorn"), "Can't find CharacterSkinUnlockerConfig for character skin RuvedTorn");
}

TEST(SignalsAndMetrics, ArePrintedWithTheirFields)
{
	CompleteMissionMetric mission{MissionFamily::Side, MissionType::BossFight, true, DistrictId::Business};
	// Fields are printed in the order of their declaration, with enum values by name and a bool as
	// True.
	EXPECT_EQ(Print(mission),
		"CompleteMissionMetric { MissionFamily = Side, MissionType = BossFight, HasRewardScreen = True, "
		"DistrictId = Business }");
	EXPECT_EQ(Print(CharacterSkinObtainedSignal{night, CharacterId::Korvex}),
		"CharacterSkinObtainedSignal { CharacterSkinId = KorvexNight, CharacterId = Korvex }");
	// Metrics are equal if both kind and fields agree. Two of different kinds differ even when
	// their fields were left at their defaults.
	EXPECT_EQ(IGameMetric(mission), IGameMetric(mission));
	EXPECT_NE(IGameMetric(KillEnemyMetric()), IGameMetric(OpenLootBoxMetric()));
}
