/*
 * Writes two small content files to a temporary folder, loads them and checks that the log names
 * the analytics entries that match nothing a hero can do.
 */
#include "base/Context.h"
#include "base/Log.h"
#include "engine/assets/Assets.h"

#include <filesystem>
#include <fstream>

using namespace rooftop;
using testing::ElementsAre;
using testing::HasSubstr;

TEST(SkillAnalyticsCheck, TellsWhatWouldNeverBeCounted)
{
	const Context fresh;
	// The process id keeps test runs at the same time out of each other's folders.
	const std::filesystem::path folder =
		std::filesystem::temp_directory_path() / ("rooftop-counted-" + std::to_string(getpid()));
	std::filesystem::create_directory(folder);
	// The stream is a temporary, closed at the end of the statement, so the file is complete
	// before the folder is loaded.
	std::ofstream(folder / "Punch.json") << R"({ "$type": "SkillsSequenceModel" })";
	std::ofstream(folder / "Counted.json") << R"({ "$type": "SkillAnalyticsSetConfig", "Heroes": [{ "CharacterId": "Hero",
		"SkillsAnalytics": [
			{ "KeyPairType": "SkillModelId", "SkillModelId": "Punch", "AnalyticsId": 1 },
			{ "KeyPairType": "SkillModelId", "SkillModelId": "Pumch", "AnalyticsId": 2 },
			{ "KeyPairType": "MovementStateType", "MovementStateType": "FlightMovementState", "AnalyticsId": 3 },
			{ "KeyPairType": "MovementStateType", "MovementStateType": "Flight", "AnalyticsId": 4 }] }] })";
	const std::vector<LogLine>& logged = Log::Current().KeepLines();
	Assets::Current().Load(folder.string());
	std::filesystem::remove_all(folder);
	std::vector<std::string> found;
	for (const LogLine& line : logged)
		found.push_back(line.Message);
	// Indices count from zero: entry 1 names Pumch where the model is Punch, and entry 3 Flight
	// where entry 2 has the accepted FlightMovementState.
	EXPECT_THAT(found, ElementsAre(HasSubstr("SkillsAnalytics[1]: Hero never does what counts as 2"),
		HasSubstr("SkillsAnalytics[3]: Hero never does what counts as 4")));
}
