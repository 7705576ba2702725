/*
 * Writes a small content folder with one faulty enemy behaviour and compares what the content
 * check finds with the expected messages, each with its file, line and field.
 */
#include "base/Context.h"
#include "tests/ContentFindings.h"

#include <filesystem>
#include <fstream>

namespace fs = std::filesystem;
using namespace rooftop;
using testing::UnorderedElementsAre;

TEST(EnemiesCheck, TellsWhoWouldNeverFight)
{
	Context fresh;
	// The process id keeps test runs at the same time out of each other's folder.
	const fs::path folder = fs::temp_directory_path() / ("rooftop-enemies-" + std::to_string(getpid()));
	fs::create_directories(folder);
	std::ofstream(folder / "ConfigData.json") << R"({ "$type": "ConfigData" })";
	std::ofstream(folder / "Coward.json") << R"({ "$type": "EnemyBehaviourConfig",
		"GroupId": "Coward",
		"Series": [{}],
		"MovementTactics": { "ConfigId": "Hide",
			"WaitTacticList": { "Arr": [0.5], "Values": ["Idle", "RunAway"] },
			"ReadyForAttackList": { "Values": ["Idle"] } },
		"EnemyBehaviourConfiguration": { "CanUseEvasion": true } })";

	std::vector<std::string> errors = FindingsIn(folder);
	fs::remove_all(folder);
	// Drops these findings, so that only the faults in Coward.json are compared.
	std::erase_if(errors, [](const std::string& error) { return error.ends_with("isn't authored."); });
	EXPECT_THAT(errors, UnorderedElementsAre(
		"Coward.json:3: Series[0].Skills: A series needs a skill.",
		"Coward.json:4: MovementTactics.ConfigId: There is no set of tactics Hide.",
		"Coward.json:6: MovementTactics.ReadyForAttackList.Values: There must be one value more than there are split points "
		"in Arr.",
		"Coward.json:7: EnemyBehaviourConfiguration.EvadeSkillModel: Who dodges needs a skill for it."));
}
