/*
 * Writes faulty unit files into a temporary folder, lets FindingsIn check them and compares its
 * findings, in any order, once the folder is gone.
 */
#include "base/Context.h"
#include "tests/ContentFindings.h"

#include <filesystem>
#include <fstream>

namespace fs = std::filesystem;
using namespace rooftop;
using testing::UnorderedElementsAre;

TEST(UnitsCheck, TellsWhatNobodyCouldBeBornFrom)
{
	Context fresh;
	// The process id keeps apart test runs that go on at the same time.
	const fs::path folder = fs::temp_directory_path() / ("rooftop-units-" + std::to_string(getpid()));
	fs::create_directories(folder);
	std::ofstream(folder / "Ghost.json") << R"({ "$type": "UnitPreset",
		"Id": "Gohst" })";
	// Body has its Unit first and lacks no component, so it passes for the player, but for enemies
	// its UnitType is wrong.
	std::ofstream(folder / "Body.json") << R"({ "$type": "ObjectTemplate", "Components": [
		{ "$type": "Unit" }, { "$type": "UnitStatsStorage" }, { "$type": "HealthSystem" }, { "$type": "UnitBody" },
		{ "$type": "ThirdPersonMovement" }, { "$type": "ObstaclesDetector" }, { "$type": "PlayerInput" },
		{ "$type": "PlayerCombatManager" }, { "$type": "SoundSystem" }] })";
	// Here the Unit comes second and no component gives stats or sounds, which makes two findings
	// for NpcTemplate.
	std::ofstream(folder / "Parts.json") << R"({ "$type": "ObjectTemplate", "Components": [
		{ "$type": "HealthSystem" }, { "$type": "Unit" }, { "$type": "UnitBody" }, { "$type": "ThirdPersonMovement" },
		{ "$type": "ObstaclesDetector" }, { "$type": "PlayerInput" }, { "$type": "PlayerCombatManager" }] })";
	std::ofstream(folder / "Templates.json") << R"({ "$type": "UnitTemplatesSettings",
		"PlayerTemplate": "Body",
		"EnemyTemplate": "Body",
		"NpcTemplate": "Parts" })";

	const std::vector<std::string> errors = FindingsIn(folder);
	fs::remove_all(folder);
	EXPECT_THAT(errors, UnorderedElementsAre(
		"Ghost.json:2: Id: A unit is found by its file, so this should be \"Ghost\".",
		"Ghost.json:1: The unit has no Skin, and it is no hero, who could choose one.",
		"Ghost.json:1: Movement: A unit without RotateAcceleration never turns.",
		"Templates.json:3: EnemyTemplate: The UnitType of the template should be Enemy.",
		"Templates.json:4: NpcTemplate: The first component of the template must be its Unit, or others don't find it.",
		"Templates.json:4: NpcTemplate: Parts.json has no IUnitStats, ISoundSystem."));
}
