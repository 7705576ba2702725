#include "base/Context.h"
#include "base/Log.h"
#include "engine/assets/Assets.h"

#include <filesystem>
#include <fstream>

namespace fs = std::filesystem;
using namespace rooftop;
using testing::UnorderedElementsAre;

TEST(MovementCheck, TellsOfWaysToMoveThatCouldNotWork)
{
	Context fresh;
	const fs::path folder = fs::temp_directory_path() / ("rooftop-movement-" + std::to_string(getpid()));
	fs::create_directories(folder);
	std::ofstream(folder / "ConfigData.json") << R"({ "$type": "ConfigData",
		"MovementStateMachineFactoryConfiguration": "UnitsMovement" })";
	std::ofstream(folder / "UnitsMovement.json") << R"({ "$type": "MovementStateMachineFactoryConfiguration",
		"PlayerBaseFactorySettings": {
			"GroundedSettings": {},
			"FreeFallSettings": {
				"BeginFallIdVariants": [],
				"MinFallingStateToLand": 0.1 } },
		"UnitMovementFactoryTypeSet": [{ "Id": "Ruved", "Settings": {
			"GroundedAccelerationSettings": { "MaxSpeed": 12, "AccelerationTime": 1, "FastAccelerationTime": 1,
				"DeccelerationTime": 0 } } }] })";

	std::vector<LogLine>& lines = Log::Current().KeepLines();
	Assets::Current().Load(folder.string());
	fs::remove_all(folder);
	std::vector<std::string> errors;
	for (const LogLine& line : lines)
		if (const std::size_t start = line.Message.find("UnitsMovement.json"); start != std::string::npos)
			errors.push_back(line.Message.substr(start));
	EXPECT_THAT(errors, UnorderedElementsAre(
		"UnitsMovement.json:1: EnemyBaseFactorySettings: This is missing.",
		"UnitsMovement.json:5: PlayerBaseFactorySettings.FreeFallSettings.BeginFallIdVariants: A fall needs an animation.",
		"UnitsMovement.json:6: PlayerBaseFactorySettings.FreeFallSettings.MinFallingStateToLand: Nobody ever falls fast "
		"enough to land.",
		"UnitsMovement.json:7: UnitMovementFactoryTypeSet[0].Settings.GroundedSettings: Everybody stands and walks.",
		"UnitsMovement.json:9: UnitMovementFactoryTypeSet[0].Settings.GroundedAccelerationSettings.DeccelerationTime: This "
		"takes some time."));
}
