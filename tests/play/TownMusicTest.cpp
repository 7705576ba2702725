#include "engine/assets/Assets.h"
#include "engine/audio/AudioSource.h"
#include "game/audio/music/MusicManager.h"
#include "tests/play/PlayedGame.h"

using namespace rooftop;

// The town has its own music, and fights have theirs.

TEST_F(GameRuns, MusicTellsWhetherThereIsAFight)
{
	PlayedGame game(Folder);
	const auto& player = *dynamic_cast<MusicManager&>(*game.Get<IMusicManager>()).AudioSource;
	const auto hears = [&](const char* theme) {
		game.Engine.Frames(60 * 6);
		return player.IsPlaying() && player.Clip == Assets::Current().Get<AudioClip>(theme);
	};
	for (const auto& [mission, theme] : {std::pair("Louder than a bat", "FightTheme"), {"Still warm", "CityTheme"},
			 {"The one who never loses", "FightTheme"}, {"Car nine doesn't answer", "CityTheme"}})
	{
		game.GoTo(mission);
		EXPECT_TRUE(hears(theme)) << mission;
	}
	auto& panel = *game.Get<IDebugOptionsPanel>();
	game.GoTo("Under construction");
	EXPECT_TRUE(hears("FightTheme"));
	panel.Use("Complete Current Level");
	EXPECT_TRUE(hears("CityTheme")) << "after a chapter he chooses what to do";
	panel.Use("SetLevel = 10; Set Level");
	game.Engine.Frames(60 * 10);
	panel.Use("Portals/Portal Mission = 3; Spawn Portal");
	EXPECT_TRUE(hears("FightTheme"));
	panel.Use("Complete Current Portal");
	EXPECT_TRUE(hears("CityTheme")) << "he walks on";
}
