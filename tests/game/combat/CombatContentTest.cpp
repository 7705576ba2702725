/*
 * Writes two faulty combat configs to a folder of their own, loads it and checks that the error
 * names file and line of both.
 */
#include "base/Context.h"
#include "engine/assets/Assets.h"
#include "tests/ErrorOf.h"

#include <filesystem>
#include <fstream>

namespace fs = std::filesystem;
using namespace rooftop;
using testing::HasSubstr;

TEST(CombatContent, WhatCouldNotWorkIsToldWhenItIsLoaded)
{
	Context fresh;
	// The process id keeps test runs at the same time out of each other's folders.
	const fs::path folder = fs::temp_directory_path() / ("rooftop-combat-" + std::to_string(getpid()));
	fs::create_directories(folder);
	std::ofstream(folder / "Handlers.json") << R"({ "$type": "UnitDamageHandlersConfig", "Handlers": [
		{ "$type": "InterruptModificatorHandler" }] })";
	std::ofstream(folder / "Senders.json") << R"({ "$type": "UnitDamageSendersConfig", "Senders": [
		{ "$type": "DamageModificatorSender", "ModificationConfigs": [{}] }] })";
	// One load must tell of both files, not stop at the first.
	const std::string errors = ErrorOf([&] { Assets::Current().Load(folder.string()); });
	fs::remove_all(folder);
	EXPECT_THAT(errors, HasSubstr("Handlers.json:2"));
	EXPECT_THAT(errors, HasSubstr("Senders.json:2"));
}
