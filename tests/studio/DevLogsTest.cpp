/*
 * Tests what DevLogs writes to the current Log and how a configuration among the assets filters
 * it. Both tests read the lines that KeepLines gives them; the second loads a scene from a
 * temporary folder, with and without the configuration.
 */
#include "studio/DevLogs.h"

#include "base/Context.h"
#include "base/Errors.h"
#include "base/Log.h"
#include "base/ids/CharacterId.h"
#include "engine/assets/Assets.h"
#include "engine/scene/Scenes.h"

#include <filesystem>
#include <fstream>
#include <unistd.h>

using namespace rooftop;

TEST(DevLogs, WriteWithoutAdditionsAndPointAtTheCaller)
{
	Context context;
	std::vector<LogLine>& lines = Log::Current().KeepLines();
	DevLogs::Log("No roof");
	DevLogs::Log(0.5f);
	DevLogs::Log(Scenes::Current().Create("City"), CharacterId("varu"));
	DevLogs::LogWarning("Late");
	DevLogs::LogError(std::string("Lost"));
	DevLogs::LogException(KeyNotFoundException("No key"));

	const std::pair<LogType, std::string_view> wanted[] = {
		{LogType::Log, "No roof"}, {LogType::Log, "0.5"}, {LogType::Log, "varu"},
		{LogType::Warning, "Late"}, {LogType::Error, "Lost"}, {LogType::Exception, "No key"},
	};
	ASSERT_EQ(lines.size(), std::size(wanted));
	for (std::size_t i = 0; i < lines.size(); ++i)
	{
		EXPECT_EQ(lines[i].Type, wanted[i].first);
		EXPECT_EQ(lines[i].Message, wanted[i].second);
		EXPECT_THAT(lines[i].Where.file_name(), testing::EndsWith("DevLogsTest.cpp"));
	}
	// The scene object that was passed first is named here, and the message holds only what came
	// behind it.
	EXPECT_EQ(lines[2].About, "City");
}

TEST(DebugConfigurations, SetTheFilterBeforeTheFirstSceneLoads)
{
	// The process id keeps test runs that go on at the same time out of each other's folder.
	const std::filesystem::path folder =
		std::filesystem::temp_directory_path() / ("rooftop-debug-configurations-" + std::to_string(getpid()));
	std::filesystem::create_directories(folder);
	std::ofstream(folder / "City.json") << R"({ "$type": "SceneTemplate" })";
	// The pass without the configuration must come first, as the file stays in the folder once it
	// is written.
	for (bool hasConfig : {false, true})
	{
		if (hasConfig)
			std::ofstream(folder / "DebugConfigurations.json")
				<< R"({ "$type": "DebugConfigurations", "AllowedLogType": "Error" })";
		Context context;
		std::vector<LogLine>& lines = Log::Current().KeepLines();
		Assets::Current().Load(folder.string());
		DevLogs::LogWarning("kept");
		Scenes::Current().Load("City");
		DevLogs::LogWarning("after");
		DevLogs::LogException(Exception("always"));
		// Without the configuration all three lines stay. With it "kept" stays, being written
		// before the scene loads, "after" is dropped and the exception still passes, which makes
		// two.
		EXPECT_EQ(lines.size(), hasConfig ? 2u : 3u);
	}
	std::filesystem::remove_all(folder);
}
