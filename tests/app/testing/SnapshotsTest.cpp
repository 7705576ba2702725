/*
 * Checks snapshots of a running game: their text form, written and read by GameSnapshotConverter,
 * and what happens when a game takes them up, records them or refuses them. The text tests need no
 * game. The others build a TestedGame, which is logged in and has a hero, give it options through
 * Use and let frames pass until the effect shows. Folder holds the saved game and the snapshot
 * files, and so links one run to the next.
 */
#include "app/storage/IDeviceSettingsProvider.h"
#include "app/testing/IDebugOptionsPanel.h"
#include "app/testing/snapshots/GameSnapshotConverter.h"
#include "app/testing/snapshots/GameSnapshotLoader.h"
#include "app/testing/snapshots/GameSnapshotsProvider.h"
#include "app/testing/snapshots/MissionRerun.h"
#include "base/Errors.h"
#include "engine/canvas/EventSystem.h"
#include "game/interactions/IInventoryDecorator.h"
#include "game/missions/IMissionLoop.h"
#include "game/missions/MissionProviders.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitStats.h"
#include "game/units/UnitPreset.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/heroes/IHeroSquadMember.h"
#include "metagame/rules/heroes/IHeroesSquadService.h"
#include "metagame/state/GameState.h"
#include "tests/app/GameRuns.h"

#include <fstream>
#include <gmock/gmock.h>

using namespace rooftop;
using testing::Contains;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::Pair;

namespace {

GameSnapshot Read(std::string_view text) { return GameSnapshotConverter::Convert(text, "test"); }

// A player's game that testers look into.
struct TestedGame : GameRun
{
	explicit TestedGame(const std::filesystem::path& folder) : GameRun(folder)
	{
		EXPECT_TRUE(Login());
		PassUntil([this] { return Hero() != nullptr; });
		Engine.Frames(60);
	}

	IUnit* Hero() { return Get<IPlayerProvider>()->Player(); }
	void Use(std::string_view options) { Get<IDebugOptionsPanel>()->Use(options); }

	// Runs up to 3600 frames and stops as soon as the condition holds. The condition is asked
	// again at the end, so it must bear being called repeatedly.
	bool PassUntil(auto condition)
	{
		for (int frame = 0; frame < 60 * 60 && !condition(); ++frame)
			Engine.Frames(1);
		return condition();
	}

	std::string Snapshot()
	{
		const std::string text = GameSnapshotConverter::Convert(Get<GameSnapshotLoader>()->Download());
		return text.substr(text.find("GameState_"));
	}
};

using Snapshots = GameRuns;

} // namespace

TEST(SnapshotText, HoldsAMomentOfTheGame)
{
	// The saved game holds semicolons of its own, so its line must be divided at the first one.
	// The floats have to come back exactly equal, which is why a third is written as 0.33333334.
	const GameSnapshot snapshot{
		.PreferencesSnapshot = {{"ResearchedUnits", ""}, {"DeviceId", "phone"}, {"GameState_phone", R"({"a":"1;2;3"})"}},
		.RandomSeed = "01234567-89ab-cdef-0123-456789abcdef",
		.InputActions = {{0, InputActionType::TouchScreen, false}, {0.1f, InputActionType::Stick, Vector2(1.0f / 3, -1e-7f)},
			{0.1f, InputActionType::ButtonPress, "Jump"}, {2, InputActionType::ButtonRelease, "Jump"}},
		.PlayerState = "{;;}",
		.EnemyState = {"{1}", "{2}"},
	};
	const std::string text = GameSnapshotConverter::Convert(snapshot);
	EXPECT_THAT(text, HasSubstr("\n---INPUTS---\n0;TouchScreen;False\n0.1;Stick;0.33333334_-1E-07\n0.1;ButtonPress;Jump\n"));
	EXPECT_THAT(text, testing::EndsWith("\n---PLAYER---\n{;;}\n---ENEMIES--\n{1}\n{2}\n"));

	std::string windows;
	for (const char letter : text)
		windows += letter == '\n' ? "\r\n" : std::string(1, letter);
	for (const std::string& written : {text, windows})
	{
		const GameSnapshot read = Read(written);
		EXPECT_EQ(read.PreferencesSnapshot, snapshot.PreferencesSnapshot);
		EXPECT_EQ(read.RandomSeed, snapshot.RandomSeed);
		EXPECT_EQ(read.InputActions, snapshot.InputActions);
		EXPECT_THAT(read.PlayerState, IsEmpty()) << "for readers only";
	}
}

TEST(SnapshotText, IsReadFieldByField)
{
	// Names are case-sensitive, so randomseed is a preference. The last RandomSeed wins, and the
	// line without a semicolon is skipped. Before the INPUTS heading 0.5;2;1_2 is a preference;
	// after it the 2 is read as the type Stick, and the third part of 1_2_3 is dropped.
	const GameSnapshot read = Read("randomseed;1\nRandomSeed;2\nRandomSeed;3\n\nalone\n0.5;2;1_2\n---INPUTS---\n0.5;2;1_2_3\n1;TouchScreen;tRUE\n");
	EXPECT_THAT(read.PreferencesSnapshot, ElementsAre(Pair("randomseed", "1"), Pair("0.5", "2;1_2")));
	EXPECT_EQ(read.RandomSeed, "3");
	EXPECT_THAT(read.InputActions, ElementsAre(RawInputAction{0.5f, InputActionType::Stick, Vector2(1, 2)}, RawInputAction{1, InputActionType::TouchScreen, true}));

	// A repeated preference is refused, unlike a repeated seed. Lines that name a type are read as
	// actions even without the heading, so a bad time or value in them throws.
	for (const char* damaged : {"a;1\na;2", "soon;Stick;1_2", "1;Stick;1", "1;Camera;a_b", "1;TouchScreen;1", "---INPUTS---\n1;Sing;a"})
		EXPECT_THROW(Read(damaged), FormatException) << damaged;
}

TEST_F(Snapshots, BringTheGameOfAnotherPhone)
{
	std::string sent;
	{
		// The two phones have separate folders, and this game ends before the other begins. The
		// snapshot is copied to bug.txt in between, so the second game can offer it as the option
		// "bug".
		TestedGame game(Folder / "theirs");
		game.Use("Select Character = Varu; Unlock Character; SetLevel = 7; Set Level");
		game.Engine.Frames(120);
		game.Use("Cash/Add +100000; Save whole state");
		const std::vector<std::string> keys = game.Get<GameSnapshotsProvider>()->Keys();
		ASSERT_FALSE(keys.empty());
		EXPECT_EQ(keys.back(), "Rooftop_v3.44.0_(02_03)_(12_00_00)");
		std::filesystem::create_directories(Folder / "ours/GameSnapshots");
		std::filesystem::copy(Folder / "theirs/GameSnapshots" / (keys.back() + ".txt"), Folder / "ours/GameSnapshots/bug.txt");
		std::ifstream file(Folder / "ours/GameSnapshots/bug.txt");
		sent = {std::istreambuf_iterator<char>(file), {}};
		EXPECT_THAT(sent, HasSubstr("---PLAYER---\n{\"BodyPosition\":"));
		// Names go down to the second, so this save meets the name of the first one and has to log
		// an error.
		game.Use("Save whole state");
		EXPECT_THAT(game.LoggedAs(LogType::Error), Contains(HasSubstr("another one of this second")));
	}
	std::string played;
	{
		TestedGame game(Folder / "ours");
		game.Use("bug");
		const auto squad = game.Get<IHeroesSquadService>();
		ASSERT_TRUE(game.PassUntil([&] { return squad->Members().Count() == 2; }));
		game.Engine.Frames(60);
		EXPECT_GE(game.Get<IInventoryDecorator>()->Cash().Value(), 100000);
		game.Use("Cash/Value = 7; Cash/Add");
		game.Engine.Frames(2);
		EXPECT_GE(game.Get<IInventoryDecorator>()->Cash().Value(), 100007);
		EXPECT_THAT(game.LoggedAs(LogType::Exception), IsEmpty());
		EXPECT_THAT(game.LoggedAs(LogType::Error), IsEmpty());
		played = game.Snapshot();
	}
	TestedGame again(Folder / "ours");
	EXPECT_EQ(again.Get<IHeroesSquadService>()->Members().Count(), 2);
	// The 46 characters are the ten of "GameState_" and the 36 after them, where the device id
	// stands.
	EXPECT_EQ(again.Snapshot().substr(0, 46), played.substr(0, 46)) << "it is still that phone's game";
}

TEST_F(Snapshots, ComeWithTheGame)
{
	// FirstMission is static and outlives this test, so it is put back as soon as the game is
	// built.
	const char* const usual = std::exchange(GameRun::FirstMission, "FirstSwing"); // whose cutscene hides the buttons
	TestedGame game(Folder);
	GameRun::FirstMission = usual;
	const std::vector<std::string> names = game.Get<GameSnapshotsProvider>()->Keys();
	EXPECT_THAT(names, testing::SizeIs(testing::Ge(3)));
	for (const std::string& name : names)
	{
		const GameSnapshot snapshot = game.Get<GameSnapshotsProvider>()->Get(name).value();
		const std::string* device = snapshot.FindPreference("DeviceId");
		ASSERT_NE(device, nullptr) << name;
		// The snapshots are played one after another in the same run, so each has to replace the
		// one before. The waits ask in turn for the snapshot's device id, a mission and a button
		// that can be pressed.
		game.Use(name);
		EXPECT_TRUE(game.PassUntil([&] { return game.Get<IDeviceSettingsProvider>()->GetDeviceId() == *device; })) << name;
		EXPECT_TRUE(game.PassUntil([&] { return game.Get<ICurrentMissionLoopProvider>()->CurrentMissionLoop() != nullptr; })) << name;
		EXPECT_TRUE(game.PassUntil([&] { return !EventSystem::Current().FindPressable().empty(); })) << name;
	}
	EXPECT_THAT(game.LoggedAs(LogType::Exception), IsEmpty());
	EXPECT_THAT(game.LoggedAs(LogType::Error), IsEmpty());
	EXPECT_THAT(game.LoggedAs(LogType::Warning), IsEmpty());
}

TEST_F(Snapshots, LeadBackToOnesOwnGame)
{
	TestedGame game(Folder);
	const auto isPlayedAt = [&](int cash) {
		return !game.Get<MissionRerun>()->IsBeginning() && game.Get<IInventoryDecorator>()->Cash().Value() == cash;
	};
	game.Use("Cash/Value = 54321; Cash/Add");
	const int own = game.Get<IInventoryDecorator>()->Cash().Value();
	// The first name brings another game. Once it is used, the last name leads back to the
	// player's own, so Keys is asked again below.
	const std::string other = game.Get<GameSnapshotsProvider>()->Keys().front();
	game.Use(other);
	ASSERT_TRUE(game.PassUntil([&] { return game.Get<IInventoryDecorator>()->Cash().Value() != own; }));
	ASSERT_TRUE(game.PassUntil([&] { return !game.Get<MissionRerun>()->IsBeginning(); }));
	EXPECT_FALSE(game.Get<MissionRerun>()->IsOn()) << "nothing was recorded, so the town lives on";
	game.Use(game.Get<GameSnapshotsProvider>()->Keys().back());
	EXPECT_TRUE(game.PassUntil([&] { return isPlayedAt(own); }));
}

TEST_F(Snapshots, AreRecordedAlsoAfterARecordingThatNeverBegan)
{
	TestedGame game(Folder);
	const auto count = [&] { return game.Get<GameSnapshotsProvider>()->Keys().size(); };
	const std::size_t before = count();
	// No frame passes between start and stop, so this recording ends before it begins and must not
	// leave a snapshot. The later one waits until IsBeginning is false and adds one.
	game.Use("Start Recording; Stop Recording");
	game.Engine.Frames(60);
	EXPECT_EQ(count(), before);
	game.Use("Start Recording");
	ASSERT_TRUE(game.PassUntil([&] { return !game.Get<MissionRerun>()->IsBeginning(); }));
	game.Use("Stop Recording");
	game.Engine.Frames(2);
	game.Use("Refresh");
	EXPECT_EQ(count(), before + 1);
	EXPECT_THAT(game.LoggedAs(LogType::Exception), IsEmpty());
	EXPECT_THAT(game.LoggedAs(LogType::Warning), IsEmpty());
}

TEST_F(Snapshots, ThatAreDamagedLeaveThePlayersGameAlone)
{
	TestedGame game(Folder);
	const std::string own = game.Snapshot();
	const GameSnapshot good = game.Get<GameSnapshotLoader>()->Download();
	// Harms a fresh copy of the good snapshot, so the damages don't mix. The stream closes at the
	// end of its statement, which puts the whole text in bad.txt before Refresh. The 120 frames
	// give a late change time to show.
	const auto expectRefusal = [&](const char* damage, auto harm) {
		GameSnapshot snapshot = good;
		harm(snapshot);
		std::filesystem::create_directories(Folder / "GameSnapshots");
		std::ofstream(Folder / "GameSnapshots/bad.txt") << GameSnapshotConverter::Convert(snapshot);
		game.Use("Refresh");
		EXPECT_THROW(game.Use("bad"), FormatException) << damage;
		game.Engine.Frames(120);
		EXPECT_EQ(game.Snapshot(), own) << damage;
	};
	expectRefusal("no seed", [](GameSnapshot& snapshot) { snapshot.RandomSeed.clear(); });
	// Entry 1 is the device id and entry 2 the saved game. The harms below count on this order.
	expectRefusal("no phone", [](GameSnapshot& snapshot) { snapshot.PreferencesSnapshot[1].second.clear(); });
	expectRefusal("another phone's game", [](GameSnapshot& snapshot) { snapshot.PreferencesSnapshot[1].second = "other"; });
	expectRefusal("half a game", [](GameSnapshot& snapshot) {
		std::string& document = snapshot.PreferencesSnapshot[2].second;
		document.resize(document.size() / 2);
	});
	expectRefusal("nobody in it", [](GameSnapshot& snapshot) { snapshot.PreferencesSnapshot[2].second = "{}"; });
}
