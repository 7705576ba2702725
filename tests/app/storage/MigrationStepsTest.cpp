/*
 * Runs single migration steps on small saved games and compares the results with what they should
 * have become. Take reads a document, applies the steps of exactly one client version and returns
 * the state; the doubles above the fixture stand in for the portal missions and the giving of
 * content, while the content packs come from the default configuration. Most cases are rows of one
 * table. Renaming, gifts and missing parts have tests of their own, because their results aren't a
 * fixed document.
 */
#include "app/storage/MigrationSteps.h"

#include "base/Context.h"
#include "base/ids/SceneId.h"
#include "base/records/Json.h"
#include "game/missions/IPortalMissionDatabase.h"
#include "metagame/config/IGameConfigProvider.h"
#include "metagame/config/rewards/ContentPackConfiguration.h"
#include "metagame/rules/rewards/IContentService.h"
#include "metagame/state/GameState.h"
#include "metagame/state/PlayerState.h"
#include "tests/metagame/config/DefaultConfig.h"

using namespace rooftop;
using testing::HasSubstr;
using testing::StartsWith;

namespace {

// Only the number of missions counts here, so three empty entries will do; a step that looked into
// one would meet a null pointer.
struct Portals final : IPortalMissionDatabase
{
	std::vector<const PortalMissionDatabaseEntity*> Get(const SceneId&) const override { return {nullptr, nullptr, nullptr}; }
};

// Counts what is given instead of giving it, so a test sees the gifts only in Given and not in the
// game's state.
struct Gifts final : IContentService
{
	Contents ApplyContent(const Contents& contents) override
	{
		// Adds up over calls, so a test with several games has to set it back to 0 between them.
		Given += static_cast<int>(contents.size());
		return contents;
	}
	std::shared_ptr<const IContent> TryApplyContent(const std::shared_ptr<const IContent>&) override { return nullptr; }
	bool HasUniqueContent(const IUniqueContent&) const override { return false; }

	int Given = 0;
};

struct Packs final : IGameConfigProvider
{
	Packs()
	{
		ContentReader reader;
		ReadDefaultConfig(*Config, reader);
		// After reading, since the indexes are built from what has been read.
		Config->BuildIndexes();
	}
	GameConfig& Get() override { return *Config; }

	Owned<GameConfig> Config = New;
};

// An old game takes the step of one client.
struct MigrationStepsTest : testing::Test
{
	// Takes the version for which the step is registered, not the one from which the player comes:
	// steps of later versions are left out, so that a case shows the work of its own step only.
	Owned<GameState> Take(Version client, std::string_view document)
	{
		// A part that the document doesn't name stays missing, which the steps have to cope with
		// or refuse.
		auto game = ReadDocument<GameState>(document);
		// Goes through them all without stopping at the first, as several steps may share a
		// version.
		for (const MigrationStep& step : MigrationSteps())
			if (step.Since == client)
				step.Run({*game, Portals, Contents, ContentPacks});
		return game;
	}

	rooftop::Context Own;
	struct Portals Portals;
	Gifts Contents;
	Packs Config;
	// Built from Config, which therefore has to be declared first.
	ContentPackConfiguration ContentPacks{Config};
};

} // namespace

// Some rows come in pairs, one where the step has work and one where it must leave the game alone.
// For 3.40.10 level 3 becomes 4 while level 2 stays; for 3.37.10 an empty list of characters stays
// empty.
TEST_F(MigrationStepsTest, ChangeWhatOlderClientsSaved)
{
	// With the three portal missions above, five activations run through the indexes 0, 1, 2, 0,
	// 1, so the last one is 1; without any it is -1. Values that move to a new place are copied:
	// for 3.42.20 the skins appear in the common SkinSet and remain with the hero. For 3.42.30 the
	// brown skin leaves the list and the green one joins at its end, behind "ice", so the order is
	// part of the expectation.
	const struct
	{
		// Has to equal the Since of a step; with any other version Take would return the game
		// unchanged.
		Version Client;
		// Holds just the parts that the step touches or needs.
		const char* Old;
		// The whole result, not only the difference: parts that the step creates must be named,
		// such as the empty DazuCampProgress for 3.41.0.
		const char* New;
	} steps[] = {
		{{3, 37, 10},
			R"({"CharacterSet":{"Characters":[{"Id":"Varu","SkinSet":{"SelectedSkin":"varu_default"}},
				{"Id":"VuvaVor","SkinSet":{"SelectedSkin":"old_default_2","Skins":[{"Id":"old_default_2"},{"Id":"gold"}]}}]}})",
			R"({"CharacterSet":{"Characters":[{"Id":"Varu","SkinSet":{"SelectedSkin":"varu_default"}},
				{"Id":"VuvaVor","SkinSet":{"SelectedSkin":"vuvavor_default","Skins":[{"Id":"vuvavor_default"},{"Id":"gold"}]}}]}})"},
		{{3, 37, 10}, R"({"CharacterSet":{"Characters":[]}})", R"({"CharacterSet":{"Characters":[]}})"},
		{{3, 38, 1},
			R"({"SideMissionProgress":{"CurrentLevel":7},"PortalMissionProgress":{"ActivatedMissionsCount":5}})",
			R"({"SideMissionProgress":{"CurrentLevel":7,"LevelsCompleted":7},
				"PortalMissionProgress":{"ActivatedMissionsCount":5,"LastActivatedMissionIndex":1}})"},
		{{3, 38, 1},
			R"({"SideMissionProgress":{},"PortalMissionProgress":{}})",
			R"({"SideMissionProgress":{},"PortalMissionProgress":{"LastActivatedMissionIndex":-1}})"},
		{{3, 39, 5}, R"({"IsNewFeatureScreenShown":true})", R"({})"},
		{{3, 39, 80},
			R"({"TutorialProgress":{"CompletedSequences":["WebSwing","SelectCharacterAlternative"]}})",
			R"({"TutorialProgress":{"CompletedSequences":["WebSwing"]}})"},
		{{3, 40, 0},
			R"({"Inventory":{"Cash":{"Amount":50}},"CampaignProgress":{"CurrentLevel":20,"IsLastCompletedLevelBoss":true},
				"MissionChainState":{"IsSideMissionChainActive":true,"CollectedProgressionExperience":5},
				"SideMissionProgress":{"CurrentMissionChainId":"Graffiti"},"DazuCampProgress":{"CompletedMissions":[1]}})",
			R"({"Inventory":{"Cash":{"Amount":50},"Toxin":{"Amount":0}},"CampaignProgress":{"CurrentLevel":16},"MissionChainState":{},
				"SideMissionProgress":{},"DazuCampProgress":{"CompletedMissions":[]},"ArenaMissionProgress":{},
				"PortalMissionProgress":{"LastActivatedMissionIndex":-1}})"},
		{{3, 40, 10}, R"({"CampaignProgress":{"CurrentLevel":2}})", R"({"CampaignProgress":{"CurrentLevel":2}})"},
		{{3, 40, 10}, R"({"CampaignProgress":{"CurrentLevel":3}})", R"({"CampaignProgress":{"CurrentLevel":4}})"},
		{{3, 41, 0},
			R"({"ArenaMissionProgress":{"CompletedMissionsCount":4},"CampaignProgress":{"CurrentLevel":22},
				"MissionChainState":{},"SideMissionProgress":{}})",
			R"({"ArenaMissionProgress":{"CompletedMissionsCount":4},"CampaignProgress":{"CurrentLevel":22},
				"MissionChainState":{},"SideMissionProgress":{},"DazuCampProgress":{"CompletedMissions":[]},
				"ArenaSet":{"ArenaStates":[{"ArenaId":"Ruved","CompletedMissionsCount":4}]}})"},
		{{3, 41, 10}, R"({"InternalStats":{}})", R"({"InternalStats":{"LastInterstitialShowTime":{}}})"},
		{{3, 41, 13}, R"({"InternalStats":{}})", R"({"InternalStats":{"InterstitialShowCount":{}}})"},
		{{3, 41, 15},
			R"({"CampaignProgress":{"CurrentLevel":15},"MissionChainState":{},"SideMissionProgress":{}})",
			R"({"CampaignProgress":{"CurrentLevel":13},"MissionChainState":{},"SideMissionProgress":{}})"},
		{{3, 42, 20},
			R"({"OfferSet":{},"CharacterSet":{"Characters":[
				{"Id":"Varu","SkinSet":{"SelectedSkin":"stone","Skins":[{"Id":"stone"},{"Id":"ice"}]}}]}})",
			R"({"OfferSet":{"ShowLog":{}},"EventMissionSet":{"EventStates":[]},"CharacterSet":{"Characters":[
				{"Id":"Varu","SelectedSkin":"stone","SkinSet":{"SelectedSkin":"stone","Skins":[{"Id":"stone"},{"Id":"ice"}]}}]},
				"SkinSet":{"Skins":[{"Id":"stone"},{"Id":"ice"}]}})"},
		{{3, 42, 30},
			R"({"SkinSet":{"Skins":[{"Id":"varu_default_brown"},{"Id":"ice"}]},"DailyRewardSequenceSet":{"DailyRewardSequences":[]},
				"CharacterSet":{"Characters":[{"Id":"Varu","SelectedSkin":"varu_default_brown","Skills":[{"Id":"Slam","Level":1}],
					"GadgetSet":{"Gadgets":[{"Id":"WebShot","Skills":[{"Id":"Salvo","Level":1}]}]}}]}})",
			R"({"IsNewFeatureScreenShown":true,"SkinSet":{"Skins":[{"Id":"ice"},{"Id":"varu_default_green"}]},
				"DailyRewardSequenceSet":{"DailyRewardSequences":[
					{"DailyRewardSequenceId":"Weekly","Timer":{},"CollectedRewardsLog":[]}]},
				"CharacterSet":{"Characters":[{"Id":"Varu","SelectedSkin":"varu_default_green","Skills":[{"Id":"Slam","Level":1}],
					"GadgetSet":{"Gadgets":[{"Id":"WebShot","Skills":[{"Id":"Salvo","Level":1}]}]}}]},
				"SkillSet":{"Skills":[{"Id":"Slam","Level":1},{"Id":"Salvo","Level":1}],"TemporarySkills":[]}})"},
		{{3, 43, 0}, R"({})", R"({"AnalyticEventLog":{"EventLog":{}}})"},
		{{3, 44, 0},
			R"({"BattlePassState":{"Experience":5,"BattlePassSequences":[{"BattlePassSequenceId":"Free"}]}})",
			R"({"BattlePassState":{"Experience":5,"BattlePassSequences":[{"BattlePassSequenceId":"Free"},
				{"BattlePassSequenceId":"Free","CollectedRewardsLog":[]},
				{"BattlePassSequenceId":"Premium","CollectedRewardsLog":[]}]}})"},
	};
	// Both sides are written by the same writer, so the spaces, the line breaks and the order of
	// members in the table don't matter. The order within lists does.
	for (const auto& step : steps)
		EXPECT_EQ(WriteDocument(*Take(step.Client, step.Old)), WriteDocument(*ReadDocument<GameState>(step.New)))
			<< step.Client.ToString();
}

TEST_F(MigrationStepsTest, RenamePlayers)
{
	auto game = Take({3, 38, 0}, R"({"Player":{"Nickname":"Rooster"},"PortalMissionProgress":{"ActivatedMissionsCount":2}})");
	// Only the beginning is checked; what follows it isn't fixed by this test.
	EXPECT_THAT(std::string(game->Player->Nickname.View()), StartsWith("Player"));
}

TEST_F(MigrationStepsTest, GiveRuvedToWhomHisSkinBelongs)
{
	const Version client{3, 42, 11};
	// Neither the offer nor the skin: this player gets nothing.
	Take(client, R"({"OfferSet":{},"HeroesSquad":{},"CharacterSet":{"Characters":[{"Id":"Varu"}]}})");
	EXPECT_EQ(Contents.Given, 0);

	// Either proof is enough: the offer was accepted once, or the premium skin is already among
	// those of the hero.
	const char* buyers[] = {
		R"({"OfferSet":{"AcceptLog":{"Offer_Skin_Ruved_Lite":{"Count":1}}},"HeroesSquad":{},"CharacterSet":{}})",
		R"({"OfferSet":{},"HeroesSquad":{},"CharacterSet":{"Characters":[
			{"Id":"Ruved","SkinSet":{"Skins":[{"Id":"ruved_premium"}]}}]}})",
	};
	for (const char* buyer : buyers)
	{
		// The same Contents serves all the games of this test.
		Contents.Given = 0;
		auto game = Take(client, buyer);
		EXPECT_EQ(Contents.Given, 2);
		// Ruved also joins the squad, which the old document leaves empty.
		EXPECT_THAT(WriteDocument(*game), HasSubstr(R"("HeroesSquad":{"Members":[{"CharacterId":"Ruved"}]})"));
		EXPECT_THAT(WriteDocument(*game), HasSubstr(R"("SkillSet":{)")) << "where the hero's skills go";
	}
}

TEST_F(MigrationStepsTest, NameAPartThatIsGone)
{
	// This step reads the campaign's level, and the game has no CampaignProgress. It must end in
	// an error that can be caught, not in the use of a null pointer.
	EXPECT_THROW(Take({3, 40, 10}, "{}"), InvalidOperationException);
}
