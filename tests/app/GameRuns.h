#pragma once

#include "app/composition/GameStart.h"
#include "base/Log.h"
#include "base/random/Random.h"
#include "base/random/RandomSeedProvider.h"
#include "base/time/WallClock.h"
#include "engine/Engine.h"
#include "engine/assets/Assets.h"
#include "engine/frame/FrameLoop.h"
#include "engine/phone/RemoteValuesStandIn.h"
#include "engine/preferences/Preferences.h"
#include "game/missions/CampaignMissions.h"
#include "tests/Allocations.h"

#include <filesystem>
#include <gtest/gtest.h>
#include <unistd.h>

namespace rooftop {

// One run of the whole game on the default content, always on the same day and with the same chances. The studio changes
// nothing from afar, unless a test says so before the login.
//
//     GameRun run(Folder);
//     ASSERT_TRUE(run.Login());
//     run.Get<IInventoryService>()->AddCash(Cash(100));
struct GameRun
{
	explicit GameRun(const std::filesystem::path& folder) : Engine({.Preferences = folder})
	{
		Engine.Services().CheckLazies();
		FrameLoop::Current().Time().SetRealTime(0); // buttons are held as long as their frames are, however slow the machine is
		WallClock::Current().SetUtcNow(DateTime(2026, 3, 2, 12, 0, 0, DateTimeKind::Universal));
		WallClock::Current().SetOffset(Duration());
		Guid::Repeat(0);
		RandomSeedProvider::SetGuid(Guid());
		Random::OfEngine() = Random(0);
		RemoteValuesStandIn::Current().Offered = {{"config_transform_GameConfig", "{}"}, {"config_ForceUpdateConfig", "{}"}};
		const auto campaign = Assets::Current().Get<CampaignMissionDatabase>("Campaign");
		auto& first = const_cast<MissionDatabaseEntry&>(*campaign->Chains[0]->Levels[0].MissionDatabaseEntries[0]);
		first.MissionPrefabs = {GameObjectAssetId(FirstMission)};
	}

	// In the game it is "FirstSwing", whose lesson would hold up all who want something else.
	static inline const char* FirstMission = "FirstThugs";

	// Whether it got so far within a minute.
	bool Login()
	{
		StartGame(Engine);
		return RunToLogin(Engine);
	}

	template<class Service>
	std::shared_ptr<Service> Get() { return Engine.Services().ResolveOwned<Service>(); }

	std::vector<std::string> LoggedAs(LogType type) const
	{
		std::vector<std::string> messages;
		for (const LogLine& line : Lines)
			if (line.Type == type)
				messages.push_back(line.Message);
		return messages;
	}

	// How often the game asks for memory in a second, apart from what a slow disk still writes of the seconds before.
	int CountAllocationsOfASecond()
	{
		Preferences::Current().Flush();
		CountAllocations();
		Engine.Frames(60);
		return CountAllocations();
	}

	rooftop::Engine Engine;
	std::vector<LogLine>& Lines = Log::Current().KeepLines();
};

// Runs of the game one after another over one save.
class GameRuns : public testing::Test
{
protected:
	GameRuns() { std::filesystem::remove_all(Folder); }
	~GameRuns() override { std::filesystem::remove_all(Folder); }

	const std::filesystem::path Folder =
		std::filesystem::temp_directory_path() / ("rooftop-game-" + std::to_string(getpid()));
};

} // namespace rooftop
