/*
 * Writes small content files into a temporary folder, runs the content check over them and
 * compares what it finds. Check takes file names with their texts, so each test is a tiny set of
 * content with known mistakes, or with none. The matchers cover the whole list of findings: a
 * finding too many fails a test just as a missing one does. Where the text of a finding names a
 * file and a line, the line breaks inside the raw strings count.
 */
#include "base/Context.h"
#include "tests/ContentFindings.h"

#include <filesystem>
#include <fstream>
#include <map>

using namespace rooftop;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::UnorderedElementsAre;

namespace {

// What is told about content of these files.
std::vector<std::string> Check(const std::map<std::string, std::string>& files)
{
	Context fresh;
	// The process id keeps test processes that run at the same time out of each other's folders.
	const auto folder = std::filesystem::temp_directory_path() / ("rooftop-missions-" + std::to_string(getpid()));
	std::filesystem::create_directory(folder);
	// The stream is a temporary and closes at the end of the statement, so each file is fully
	// written before the check reads it.
	for (const auto& [name, text] : files)
		std::ofstream(folder / name) << text;
	// The findings are kept as strings, so the folder can go before they are returned.
	const std::vector<std::string> findings = FindingsIn(folder);
	std::filesystem::remove_all(folder);
	return findings;
}

} // namespace

TEST(MissionsCheckTest, FindsFightsThatCouldNotWork)
{
	const std::string brawl = R"({ "$type": "ObjectTemplate",
		"Components": [{ "$type": "MissionEnvironment", "MissionConfig": { "$type": "FightMissionConfig", "Waves": [{}] } }],
		"Children": [
			{ "Name": "Left", "Components": [{ "$type": "ActionPoint", "UnitGroupConfigs": [{ "Count": 3 }] }] },
			{ "Name": "Right", "Components": [{ "$type": "MissionEnvironment" }] }] })";
	EXPECT_THAT(Check({{"Brawl.json", brawl}}),
		ElementsAre(HasSubstr("Brawl.json:2: Components[0].MissionConfig.Waves[0]: A wave without ActionPoints"),
			HasSubstr("Brawl.json:4: Children[0].Components[0].UnitGroupConfigs[0]: Enemies need a Preset and a Count above 0."),
			HasSubstr("Brawl.json:5: Children[1].Components[0].MissionConfig: What is the player to do here?")));
}

TEST(MissionsCheckTest, FindsCutscenesThatAreNone)
{
	// Lamp exists as a template but is no cutscene, while Call names none; these are two different
	// findings. Lamp itself is fine and adds no third one. The order of the findings is left open.
	EXPECT_THAT(Check({{"Lamp.json", R"({ "$type": "ObjectTemplate" })"},
					{"Visit.json", R"({ "$type": "ObjectTemplate", "Components": [{ "$type": "MissionEnvironment", "MissionConfig": {
			"$type": "TimelineMissionConfig", "CutsceneConfig": { "CutsceneId": "Lamp" } } }] })"},
					{"Call.json", R"({ "$type": "ObjectTemplate", "Components": [{ "$type": "MissionEnvironment", "MissionConfig": {
			"$type": "TimelineMissionConfig" } }] })"}}),
		UnorderedElementsAre(HasSubstr("CutsceneConfig: Lamp is no cutscene."), HasSubstr("CutsceneConfig: Which cutscene?")));
}

TEST(MissionsCheckTest, FindsPlacesAndTemplatesThatNobodyHas)
{
	const std::string scene = R"({ "$type": "SceneTemplate", "Objects": [
		{ "Name": "Pier", "Components": [{ "$type": "SpawnPoint", "Key": "Pier" }] }] })";
	// Walk at Pier is a sound pair and brings no finding of its own. The second entry is wrong
	// twice, in its template and in its point, and the indicator in Walk names a template that is
	// not among the files.
	EXPECT_THAT(Check({{"Harbor.json", scene},
					{"Lamp.json", R"({ "$type": "ObjectTemplate" })"},
					{"Walk.json", R"({ "$type": "ObjectTemplate", "Components": [{ "$type": "MissionEnvironment", "MissionConfig": {
			"$type": "ReachPointMissionConfig", "SpawnPointIndicators": [{ "GameObjectAssetId": "Ring" }] } }] })"},
					{"Portals.json", R"({ "$type": "PortalMissionDatabase", "Portals": [{ "Scene": "Harbor", "DatabaseEntities": [
			{ "MissionPrefab": "Walk", "MissionPoint": "Pier" },
			{ "MissionPrefab": "Lamp", "MissionPoint": "Peer" }] }] })"}}),
		UnorderedElementsAre(HasSubstr("GameObjectAssetId: There is no template \"Ring\"."),
			HasSubstr("Portals.json:3: Portals[0].DatabaseEntities[1].MissionPrefab: The template Lamp has no mission."),
			HasSubstr("MissionPoint: There is no spawn point Peer.")));
}

TEST(MissionsCheckTest, FindsStagesAndWaysThatLeadNowhere)
{
	const std::string errand = R"({ "$type": "ObjectTemplate",
		"Components": [
			{ "$type": "SpawnPoint", "Key": "Pier" },
			{ "$type": "MissionEnvironment", "MissionConfig": { "$type": "StagedMissionConfig", "Stages": [{ "$type": "SequenceStages", "Stages": [
				{ "$type": "DeliveryStage", "PathPoints": [{ "Point": "Pier" }, { "Point": "Peer" }] },
				{ "$type": "DeliveryStage" },
				{ "$type": "ArenaStage" }] }] } }] })";
	EXPECT_THAT(Check({{"Errand.json", errand}}),
		UnorderedElementsAre(HasSubstr("Errand.json:5: "), HasSubstr("A delivery needs PathPoints."),
			HasSubstr("An arena needs Portals, UnitGroupConfigs and a TargetEnemyCount above 0.")));
}

TEST(MissionsCheckTest, WhereAMissionRidesToIsNotWhereTheNextOneIs)
{
	const std::string harbor = R"({ "$type": "SceneTemplate", "Objects": [
		{ "Name": "Pier", "Components": [{ "$type": "SpawnPoint", "Key": "Pier" }] }] })";
	// Each mission made here brings its own spawn point Gate, and the given stage is its only one.
	const auto missionOf = [](const std::string& stage) {
		return R"({ "$type": "ObjectTemplate", "Components": [{ "$type": "SpawnPoint", "Key": "Gate" }, { "$type": "MissionEnvironment",
			"MissionConfig": { "$type": "StagedMissionConfig", "Stages": [)"
			+ stage + "] } }] }";
	};
	// Ride moves to Harbor, which has Pier but no Gate. Walk must still find the Gate of its own
	// template: a scene loaded by one mission does not change where the points of another are
	// looked up.
	EXPECT_THAT(Check({{"Harbor.json", harbor},
					{"Ride.json", missionOf(R"({ "$type": "LoadSceneStage", "SceneId": "Harbor" })")},
					{"Walk.json", missionOf(R"({ "$type": "DeliveryStage", "PathPoints": [{ "Point": "Gate" }] })")}}),
		IsEmpty());
}

TEST(MissionsCheckTest, RefusesACampaignWithoutMissions)
{
	// The chain has a name but no missions, and that alone is the one finding.
	EXPECT_THAT(Check({{"Campaign.json", R"({ "$type": "CampaignMissionDatabase", "Chains": [{ "Name": "A" }] })"}}),
		ElementsAre(HasSubstr("A campaign needs missions.")));
}
