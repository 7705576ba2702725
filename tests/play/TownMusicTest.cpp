/*
 * Checks which theme the music player has on while the hero goes through fights, quiet missions,
 * side events and an arena. The fixture starts one game and keeps references to its audio source,
 * tester panel and signals. Each test brings a situation, lets frames pass and compares the
 * playing clip with the named asset. Checks build on the music that the step before left behind,
 * so their order matters.
 */
#include "base/events/SignalBus.h"
#include "engine/assets/Assets.h"
#include "engine/audio/AudioSource.h"
#include "engine/scene/SceneObject.h"
#include "game/audio/music/MusicManager.h"
#include "game/flow/ISceneLoadService.h"
#include "game/missions/IMissionInfo.h"
#include "game/missions/ISpawnPoint.h"
#include "game/missions/ISpawnPointsProvider.h"
#include "game/missions/MissionProviders.h"
#include "game/movement/IUnitBody.h"
#include "game/signals/ArenaMissionSignals.h"
#include "game/signals/MissionSignals.h"
#include "metagame/rules/missions/ArenaSet.h"
#include "metagame/rules/missions/IArenaSetProvider.h"
#include "tests/play/PlayedGame.h"
#include "ui/battle/missions/SideMissionSelectionViewModel.h"
#include "ui/navigation/IWindowProvider.h"

using namespace rooftop;

namespace {

// The town has its own music, and fights have theirs.
struct TownMusicTest : GameRuns
{
	bool IsPlaying(const char* theme) const
	{
		// A clip that is set but not playing isn't enough; both have to be right.
		return Player.IsPlaying() && Player.Clip == Assets::Current().Get<AudioClip>(theme);
	}

	bool Hears(const char* theme)
	{
		// Six seconds for the music to change over. The theme is looked at only once afterwards,
		// so a short wrong start goes unnoticed.
		Game.Engine.Frames(60 * 6);
		return IsPlaying(theme);
	}

	// Has to stay the first member: the references below are taken from it, and members are
	// initialised in the order of their declaration.
	PlayedGame Game{Folder};
	const AudioSource& Player = *dynamic_cast<MusicManager&>(*Game.Get<IMusicManager>()).AudioSource;
	IDebugOptionsPanel& Panel = *Game.Get<IDebugOptionsPanel>();
	SignalBus& Signals = Game.Engine.Services().Signals();
};

} // namespace

TEST_F(TownMusicTest, TellsWhetherThereIsAFight)
{
	// The expected themes alternate, so each mission has to bring a change and can't pass by the
	// music of the one before.
	for (const auto& [mission, theme] : {std::pair("Louder than a bat", "FightTheme"), {"Still warm", "CityTheme"},
			 {"The one who never loses", "FightTheme"}, {"Car nine doesn't answer", "CityTheme"}})
	{
		Game.GoTo(mission);
		EXPECT_TRUE(Hears(theme)) << mission;
	}
	Game.GoTo("Under construction");
	EXPECT_TRUE(Hears("FightTheme"));
	Panel.Use("Complete Current Level");
	bool chooses = false;
	// Subscribed before the player goes on, or the cards might come up unseen.
	const Subscription cards = Game.Get<IWindowProvider>()->GetPopup<SideMissionSelectionViewModel>(true)->TryShow.Subscribe(
		[&] { chooses = true; });
	Game.Play();
	ASSERT_TRUE(Game.Until([&] { return chooses; }));
	Game.Rest();
	EXPECT_TRUE(Hears("CityTheme")) << "after a chapter he chooses what to do";
}

TEST_F(TownMusicTest, AFightBesideTheWayIsHeardOnlyWhileThePlayerFightsThere)
{
	const char* const win = "EventMission = WinterHeist; Complete Current Event Mission Level";
	const auto& events = *Game.Get<IEventMissionInfoProvider>();
	Game.GoTo("Car nine doesn't answer");
	ASSERT_TRUE(Game.Until([&] { return !events.MissionInfos().empty(); }));
	EXPECT_TRUE(Hears("CityTheme")) << "it waits at the other end of the town";
	const SpawnPointId place = events.MissionInfos().front()->MissionStartPoint();
	Game.Hero()->Body().Transform().SetPosition(Game.Get<ISpawnPointsProvider>()->Get(place).Position() + Vector3{6, 0.1f, -6});
	Game.Play(); // he closes the offers of the day
	// He may need a while to get into the fight, so this waits for the theme instead of looking
	// once after six seconds.
	EXPECT_TRUE(Game.Until([&] { return IsPlaying("FightTheme"); }));
	Game.Rest();
	Panel.Use(win);
	EXPECT_TRUE(Hears("CityTheme")) << "he goes on to his mission";

	Game.GoTo("The one who never loses");
	EXPECT_TRUE(Hears("FightTheme"));
	// The same win that brought the town's music back above must change nothing here.
	Panel.Use(win);
	EXPECT_TRUE(Hears("FightTheme")) << "he is in another fight";
	Signals.Tell(MissionRestartSignal{});
	EXPECT_TRUE(Hears("FightTheme")) << "and begins it anew";
}

TEST_F(TownMusicTest, AnArenasMusicStaysThere)
{
	Game.GoTo("Car nine doesn't answer");
	Game.Get<ISceneLoadService>()->Load(SceneId("ArenaRuved"));
	// Outside the arenas the current id is missing, which serves for both the arrival and the
	// leaving.
	const auto isInArena = [&] { return !Game.Get<IArenaSetProvider>()->Get().CurrentArenaId().IsMissing(); };
	ASSERT_TRUE(Game.Until(isInArena));
	EXPECT_TRUE(Hears("FightTheme"));
	Signals.Tell(ArenaLeaveRequestedSignal{});
	ASSERT_TRUE(Game.Until([&] { return !isInArena(); }));
	EXPECT_TRUE(Hears("CityTheme"));
}
