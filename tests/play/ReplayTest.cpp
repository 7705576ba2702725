/*
 * Records fights and checks that their replay goes the same way and then gives the controls back.
 * Recording is switched on and off through the debug options, and a recording is replayed by using
 * its key there as an option. WatchedFight notes where the units stand in each frame between two
 * signals. The first test carries a recording from one game's folder into another's and compares
 * the frames; the second watches only how long the replay holds the controls and where it leaves
 * the hero.
 */
#include "app/testing/snapshots/GameSnapshotsProvider.h"
#include "base/events/SignalBus.h"
#include "engine/input/Input.h"
#include "game/enemies/IActiveEnemyProvider.h"
#include "game/movement/IPlayerInputActivator.h"
#include "game/movement/IUnitBody.h"
#include "game/signals/CampaignSignals.h"
#include "game/signals/GameFlowSignals.h"
#include "tests/play/PlayedGame.h"

#include <gmock/gmock.h>

using namespace rooftop;
using testing::IsEmpty;

namespace {

// Where everybody stands in each frame of a fight, and how he is.
struct WatchedFight
{
	explicit WatchedFight(PlayedGame& game) : Game(game)
	{
		SignalBus& signals = game.Engine.Services().Signals();
		// Starts the list anew at each beginning, so Frames holds one fight only.
		Begin = signals.Subscribe<PrepareCameraSignal>([this] {
			Frames.clear();
			IsOn = true;
		});
		End = signals.Subscribe<CampaignStateChangedSignal>([this](const CampaignStateChangedSignal& signal) {
			if (signal.State == BattleLoopState::Ended)
				IsOn = false;
		});
	}

	// From the next beginning to its end.
	bool Watch()
	{
		// Forgets a fight that is already under way, so that the watch starts with a beginning and
		// not in the middle. Both waits below have their own five minutes, and either can fail.
		IsOn = false;
		if (!Game.Until([this] { return IsOn; }))
			return false;
		// Until asks once more after its loop, but IsOn is false by then, so the fight's last
		// frame isn't noted twice.
		return Game.Until([this] {
			if (IsOn)
				Frames.push_back(Now());
			return !IsOn;
		});
	}

	// All but the last bit: one run's clock is later than the other's.
	static bool IsSame(const std::vector<float>& frame, const std::vector<float>& other)
	{
		// Frames of different length are never the same: a hero with two enemies makes 12 numbers,
		// with one enemy 8. Of equal length, numbers 0.0005 apart pass and 0.002 apart don't.
		return std::ranges::equal(frame, other, [](float left, float right) { return std::abs(left - right) < 1e-3f; });
	}

	std::vector<float> Now()
	{
		std::vector<float> now;
		const auto add = [&](const IUnit& unit) {
			// Four numbers for each unit: its place and its share of health. The hero comes first,
			// then the enemies in the provider's order, so a change in that order counts as a
			// difference too.
			const Vector3 place = unit.Body().Position();
			now.insert(now.end(), {place.x, place.y, place.z, unit.Health().Normalize()});
		};
		if (Game.Hero())
			add(*Game.Hero());
		for (const Ref<IUnit>& enemy : Game.Get<IActiveEnemyProvider>()->AllEnemies())
			if (enemy)
				add(*enemy);
		return now;
	}

	PlayedGame& Game;
	std::vector<std::vector<float>> Frames;
	bool IsOn = false;
	// Their callbacks write into this object, so the subscriptions stand last and are destroyed
	// before the other members.
	Subscription Begin;
	Subscription End;
};

} // namespace

// Recorded by somebody who plays, and done again in the game of somebody else.
TEST_F(GameRuns, ARecordedFightIsFoughtAgainBlowByBlow)
{
	// The file's name without its ending is the option that starts the replay below.
	const std::filesystem::path sent = Folder / "ours/GameSnapshots/fight.txt";
	std::vector<std::vector<float>> recorded;
	{
		// This game has seed 3 and the other 5, so equal fights can't come from equal seeds.
		PlayedGame game(Folder / "theirs", 3);
		game.GoTo("Nothing to declare");
		game.Play();
		ASSERT_TRUE(game.Until([&] { return game.Get<IPlayerProvider>()->IsInBattle().Value(); }));
		game.Engine.Frames(1800); // by then he has bought what he wants, and fetched his gifts: windows aren't recorded
		game.Get<IDebugOptionsPanel>()->Use("Start Recording");
		WatchedFight fight(game);
		ASSERT_TRUE(fight.Watch());
		game.Get<IDebugOptionsPanel>()->Use("Stop Recording");
		game.Engine.Frames(2);
		// Kept outside, because the fight and its game end with this scope.
		recorded = fight.Frames;
		const auto snapshots = game.Get<GameSnapshotsProvider>();
		snapshots->Refresh();
		// The other game hasn't run yet, so its folder is made here, and the file lies there
		// before that game starts.
		std::filesystem::create_directories(sent.parent_path());
		std::filesystem::copy(Folder / "theirs/GameSnapshots" / (snapshots->Keys().back() + ".txt"), sent);
	}
	PlayedGame game(Folder / "ours", 5);
	game.Engine.Frames(777);
	game.Get<IDebugOptionsPanel>()->Use("fight");
	WatchedFight fight(game);
	ASSERT_TRUE(fight.Watch());
	// Two empty lists would be equal as well. More than 2000 frames is over half a minute at 60 a
	// second.
	EXPECT_GT(recorded.size(), 2000u);
	// Stops at the first frame that differs or where the shorter list ends. Only when both stand
	// at their end were the fights the same in content and in length; if frame 41 differs, the
	// message says 41.
	const auto [was, is] = std::ranges::mismatch(recorded, fight.Frames, &WatchedFight::IsSame);
	EXPECT_TRUE(was == recorded.end() && is == fight.Frames.end())
		<< "other from frame " << was - recorded.begin() << " of " << recorded.size() << " on";
	EXPECT_THAT(game.LoggedAs(LogType::Exception), IsEmpty());
	EXPECT_THAT(game.LoggedAs(LogType::Error), IsEmpty());
	game.Engine.Frames(5);
	EXPECT_FALSE(game.Get<IPlayerInputActivator>()->Replayed) << "it is the player's turn again";
}

// His thumb rests on the stick when the recording ends.
TEST_F(GameRuns, AReplayLastsAsLongAsItsRecording)
{
	PlayedGame game(Folder);
	const auto options = game.Get<IDebugOptionsPanel>();
	const auto input = game.Get<IPlayerInputActivator>();
	bool isBegun = false;
	// True only while the last state told was Started; any other state sets it back.
	const Subscription begin = game.Engine.Services().Signals().Subscribe<CampaignStateChangedSignal>(
		[&](const CampaignStateChangedSignal& signal) { isBegun = signal.State == BattleLoopState::Started; });
	ASSERT_TRUE(game.Until([&] { return isBegun; }));
	// The recording is asked for during one fight, and the next one is waited for, so that it
	// holds a fight from its start.
	isBegun = false;
	options->Use("Start Recording");
	ASSERT_TRUE(game.Until([&] { return isBegun; }));
	game.Engine.Frames(300);
	const Vector3 start = game.Hero()->Body().Position();
	Input::Current().Touch(1, {300, 300});
	game.Engine.Frames(1);
	// The finger goes down in one frame and moves by 200 in the next, which pushes the stick. It
	// then stays there for 300 frames.
	Input::Current().Touch(1, {300, 500});
	game.Engine.Frames(300);
	const Vector3 end = game.Hero()->Body().Position();
	// Before the Lift, so that the recording ends with the finger still down.
	options->Use("Stop Recording");
	game.Engine.Frames(2);
	Input::Current().Lift(1);

	const auto snapshots = game.Get<GameSnapshotsProvider>();
	snapshots->Refresh();
	options->Use(snapshots->Keys().back());
	// First that the replay has begun: before it begins Replayed is empty too, and the second wait
	// would be over at once.
	ASSERT_TRUE(game.Until([&] { return input->Replayed.has_value(); }));
	ASSERT_TRUE(game.Until([&] { return !input->Replayed; }));
	// He has to have moved for the next check to mean anything. If the replay held the stick after
	// its end, he would run on past the place.
	EXPECT_GT(Distance(start, end), 5);
	EXPECT_LT(Distance(game.Hero()->Body().Position(), end), 0.5f);
}
