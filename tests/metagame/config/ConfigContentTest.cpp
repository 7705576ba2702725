#include "base/Json.h"
#include "metagame/config/ConfigCheck.h"
#include "metagame/config/GameConfig.h"

#include <fstream>

using namespace rooftop;
using testing::ElementsAre;
using testing::IsEmpty;

namespace rooftop {

// The parts of the root that can be read so far.
struct ConfiguredParts : GameConfig
{
	ConfiguredParts() {}
	DESCRIBED(ConfiguredParts)
};
DESCRIBE(ConfiguredParts, Campaign, EncounterMissionConfig, DazuCampMission, PortalMission, CarChaseMissionConfig,
	ArenaSet, EventMissionSet, EnemySet, TokenTransferConfig, DistrictSet, LootBoxConfig, SuitcaseConfig,
	EnvironmentByCampaignLevelSet, DynamicReward)

} // namespace rooftop

namespace {

struct ConfigContent : testing::Test
{
	void ReadFiles()
	{
		for (std::string file : {"Missions", "Enemies", "World"})
		{
			std::string path = "content/config/" + file + ".json";
			std::ifstream stream(path);
			Reader.Read(path, std::string(std::istreambuf_iterator<char>(stream), {}), Config);
		}
	}

	std::vector<std::string> Findings()
	{
		CheckMissions(Config, Check);
		CheckEnemies(Config, Check);
		CheckWorld(Config, Check);
		Check.CheckReferences(Config);
		return Reader.Errors();
	}

	ContentReader Reader;
	ConfigCheck Check{Reader};
	ConfiguredParts Config;
};

} // namespace

TEST_F(ConfigContent, OfTheGameFitsTogether)
{
	ReadFiles();
	EXPECT_THAT(Findings(), IsEmpty());
}

TEST_F(ConfigContent, OfTheGameIsTheSameAfterATripAsADocument)
{
	ReadFiles();
	std::string document = WriteDocument(Config);
	EXPECT_EQ(WriteDocument(*ReadDocument<ConfiguredParts>(document)), document);
}

TEST_F(ConfigContent, ThatDoesntFitIsFound)
{
	Reader.Read("a.json", R"({
		"Campaign": { "CampaignChainOverrideSet": [] },
		"EncounterMissionConfig": {}, "PortalMission": {}, "CarChaseMissionConfig": {}, "TokenTransferConfig": {},
		"DazuCampMission": { "SuitcaseRarity": "Rare" },
		"ArenaSet": { "Items": [{ "ArenaId": "Roof", "ArenaSceneId": "Roof",
			"NeedArenaLoadCondition": { "$type": "CampaignLevelEqualsConditionConfig" },
			"ArenaAvailabilityCondition": null,
			"RewardConfig": { "DefaultReward": [
				{ "$type": "ResourceContent", "Resource": { "$type": "Cash" } }] },
			"ArenaViewConfig": {} }] },
		"EventMissionSet": {},
		"EnemySet": {
			"EnemyStatsSet": [{ "Units": ["Thug"], "StatSet": [
				{ "CampaignLevel": 2 },
				{ "CampaignLevel": 2 }] }],
			"EnemyDropSet": [
				{ "Units": ["Thug", "Clown"] },
				{ "Units": ["Thug"] }] },
		"LootBoxConfig": {},
		"EnvironmentByCampaignLevelSet": [{ "SpawnAtCampaignLevel": 5, "DespawnAtCampaignLevel": 5 }]
	})", Config);
	EXPECT_THAT(Findings(), ElementsAre(
		"a.json:2: Campaign.CampaignChainOverrideSet: The list is empty.",
		"a.json:3: PortalMission.ActivationNotificationConfig: This is missing.",
		"a.json:4: DazuCampMission.SuitcaseRarity: There is no suitcase of this rarity.",
		"a.json:7: ArenaSet.Items[0].ArenaAvailabilityCondition: This is missing.",
		"a.json:9: ArenaSet.Items[0].RewardConfig.DefaultReward[0]: ResourceViews has no picture for this.",
		"a.json:10: ArenaSet.Items[0].ArenaViewConfig.ContentItemView: The list is empty.",
		"a.json:14: EnemySet.EnemyStatsSet[0].StatSet[0].CampaignLevel: Enemies need stats from level 1 on.",
		"a.json:15: EnemySet.EnemyStatsSet[0].StatSet[1].CampaignLevel: Levels must rise.",
		"a.json:17: EnemySet.EnemyDropSet[0].Units[1]: There is no \"Clown\".",
		"a.json:18: EnemySet.EnemyDropSet[1].Units[0]: An enemy can't drop two rewards.",
		"a.json:20: EnvironmentByCampaignLevelSet[0].DespawnAtCampaignLevel: It is gone before it comes."));
}
