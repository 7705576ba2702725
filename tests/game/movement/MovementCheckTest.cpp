/*
 * Writes a tiny content folder with faulty movement settings into the temporary directory and
 * checks the findings about it word for word. Each finding names the file, the line and the path
 * of the field, so the layout of the JSON below belongs to the expected result.
 */
#include "base/Context.h"
#include "tests/ContentFindings.h"

#include <filesystem>
#include <fstream>

namespace fs = std::filesystem;
using namespace rooftop;
using testing::UnorderedElementsAre;

TEST(MovementCheck, TellsOfWaysToMoveThatCouldNotWork)
{
	Context fresh;
	// The process id keeps test runs that go on at the same time out of each other's folder.
	const fs::path folder = fs::temp_directory_path() / ("rooftop-movement-" + std::to_string(getpid()));
	fs::create_directories(folder);
	std::ofstream(folder / "ConfigData.json") << R"({ "$type": "ConfigData",
		"MovementStateMachineFactoryConfiguration": "UnitsMovement" })";
	// The stream is a temporary that closes at the end of the statement, so the file is complete
	// before it is read. Moving a line break in here changes the expected numbers:
	// BeginFallIdVariants stands on the fifth line and is reported as ":5:".
	std::ofstream(folder / "UnitsMovement.json") << R"({ "$type": "MovementStateMachineFactoryConfiguration",
		"PlayerBaseFactorySettings": {
			"GroundedSettings": {},
			"FreeFallSettings": {
				"BeginFallIdVariants": [],
				"MinFallingStateToLand": 0.1 } },
		"UnitMovementFactoryTypeSet": [{ "Id": "Ruved", "Settings": {
			"GroundedAccelerationSettings": { "MaxSpeed": 12, "AccelerationTime": 1, "FastAccelerationTime": 1,
				"DeccelerationTime": 0 } } }] })";

	std::vector<std::string> errors = FindingsIn(folder);
	fs::remove_all(folder);
	// Findings about other files, such as ConfigData.json, don't matter here and would break the
	// exact comparison.
	std::erase_if(errors, [](const std::string& error) { return !error.starts_with("UnitsMovement.json"); });
	EXPECT_THAT(errors, UnorderedElementsAre(
		"UnitsMovement.json:1: EnemyBaseFactorySettings: This is missing.",
		"UnitsMovement.json:5: PlayerBaseFactorySettings.FreeFallSettings.BeginFallIdVariants: A fall needs an animation.",
		"UnitsMovement.json:6: PlayerBaseFactorySettings.FreeFallSettings.MinFallingStateToLand: Nobody ever falls fast "
		"enough to land.",
		"UnitsMovement.json:7: UnitMovementFactoryTypeSet[0].Settings.GroundedSettings: Everybody stands and walks.",
		"UnitsMovement.json:9: UnitMovementFactoryTypeSet[0].Settings.GroundedAccelerationSettings.DeccelerationTime: This "
		"takes some time."));
}
