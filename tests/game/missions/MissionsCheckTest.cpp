#include "base/Context.h"
#include "base/Log.h"
#include "engine/assets/Assets.h"

#include <filesystem>
#include <fstream>

using namespace rooftop;
using testing::ElementsAre;
using testing::HasSubstr;

TEST(MissionsCheckTest, FindsFightsThatCouldNotWork)
{
	Context fresh;
	const auto folder = std::filesystem::temp_directory_path() / ("rooftop-missions-" + std::to_string(getpid()));
	std::filesystem::create_directory(folder);
	std::ofstream(folder / "Brawl.json") << R"({ "$type": "ObjectTemplate",
		"Components": [{ "$type": "MissionEnvironment", "MissionConfig": { "$type": "FightMissionConfig", "Waves": [{}] } }],
		"Children": [
			{ "Name": "Left", "Components": [{ "$type": "ActionPoint", "UnitGroupConfigs": [{ "Count": 3 }] }] },
			{ "Name": "Right", "Components": [{ "$type": "MissionEnvironment" }] }] })";
	const std::vector<LogLine>& logged = Log::Current().KeepLines();
	Assets::Current().Load(folder.string());
	std::filesystem::remove_all(folder);

	std::vector<std::string> found;
	for (const LogLine& line : logged)
		found.push_back(line.Message);
	EXPECT_THAT(found, ElementsAre(HasSubstr("Brawl.json:2: Components[0].MissionConfig.Waves[0]: A wave without ActionPoints"),
		HasSubstr("Brawl.json:4: Children[0].Components[0].UnitGroupConfigs[0]: Enemies need a Preset and a Count above 0."),
		HasSubstr("Brawl.json:5: Children[1].Components[0].MissionConfig: What is the player to do here?")));
}
