/*
 * Times a frame with and without a save, so that the difference is the cost of saving a
 * long-played game.
 */
#include "app/composition/GameStart.h"
#include "base/Log.h"
#include "base/records/Json.h"
#include "bench/Bench.h"
#include "engine/Engine.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "tests/metagame/state/LongPlayedGame.h"

#include <filesystem>

using namespace rooftop;

BENCH(Save)
{
	const std::filesystem::path folder = std::filesystem::temp_directory_path() / "rooftop-save-bench";
	{
		Engine engine({.Preferences = folder});
		Log::Current().KeepLines();
		StartGame(engine);
		engine.Frames(60);
		auto& storage = engine.Services().Resolve<IGameStateStorage>();
		// Writing and reading again turns the test's record into a new object to hand to the
		// storage.
		storage.Create(ReadDocument<GameState>(WriteDocument<GameState>(LongPlayedGame())));
		engine.Frames(1);

		Measure("a frame in the street", [&] { engine.Frames(1); });
		Measure("the same, with a save of a long-played game", [&] {
			storage.Save();
			engine.Frames(1);
		});
	}
	// The engine has ended with the block above, so it no longer uses the folder.
	std::filesystem::remove_all(folder);
}
