/*
 * Restarts the mission with a given game and makes chance repeatable in it. A snapshot waits in
 * _wanted until the old mission is cleared, then LoadGame uploads it and sets _isLoaded and
 * _frame. Prepare sets the frame count back to zero, and Start clears _isLoaded and wakes whoever
 * awaits Begin. From loading until BeFree, Seed runs in each frame.
 */
#include "app/testing/snapshots/MissionRerun.h"

#include "app/testing/snapshots/GameSnapshotLoader.h"
#include "base/Errors.h"
#include "base/events/SignalBus.h"
#include "base/random/Random.h"
#include "base/random/RandomSeedProvider.h"
#include "base/random/RandomServiceProvider.h"
#include "engine/flow/Waits.h"
#include "engine/frame/FrameLoop.h"
#include "game/camera/ICameraManager.h"
#include "game/city/ISceneGridService.h"
#include "game/flow/ISceneLoadService.h"
#include "game/flow/ISceneService.h"
#include "game/signals/CampaignSignals.h"
#include "game/signals/GameFlowSignals.h"
#include "game/signals/MissionSignals.h"
#include "game/skills/UnitsSkillsDictionary.h"
#include "metagame/config/missions/IArenaConfiguration.h"
#include "studio/config/IConfigProviderService.h"

namespace rooftop {

void MissionRerun::Initialize()
{
	_subscriptions = {
		_signals.Subscribe<MissionClearedSignal>([this] { LoadGame(); }),
		_signals.Subscribe<PrepareCameraSignal>([this] { Prepare(); }),
		_signals.Subscribe<CampaignStateChangedSignal>([this](const CampaignStateChangedSignal& signal) {
			// Other states are passed over while the game is loaded but its mission hasn't begun,
			// or they would free chance and town too early.
			if (signal.State == BattleLoopState::Started)
				Start();
			else if (!_isLoaded)
				BeFree();
		}),
	};
	FrameLoop::Current().Add(FramePhase::Tweens, [this] { // before the flows, in which most of the fight happens
		if (_frame)
			Seed();
	});
}

void MissionRerun::CheckIsPossible() const
{
	if (_arenas.IsArenaScene(_scenes.CurrentSceneId()))
		throw InvalidOperationException("Leave the arena first: nothing begins anew in there.");
}

Flow<> MissionRerun::Begin(GameSnapshot snapshot)
{
	End();
	_wanted = std::move(snapshot);
	// End has cancelled the old source, so this wait needs a fresh one.
	_started = CompletionSource<>();
	_flows.Start(AskForRestart());
	const Task<> started = _started.Task();
	co_await started;
}

void MissionRerun::End()
{
	_flows.Stop();
	_wanted.reset();
	_isLoaded = false;
	BeFree();
	_started.Cancel();
}

void MissionRerun::BeFree()
{
	// Without a frame count LoadGame hasn't sent the town away, so there is nothing to bring back.
	if (!_frame)
		return;
	_frame.reset();
	_town.SetActive(true);
}

// Between two missions nothing begins anew, and for a moment after the next one has begun.
Flow<> MissionRerun::AskForRestart()
{
	constexpr int Turns = 16; // frames in which everybody in the street has his turn to think
	while (_wanted)
	{
		co_await NextFrame();
		// Restarts fall on a multiple of 16, so that everybody's turn comes in the same order:
		// asked in frame 1000, it waits for 1008.
		co_await Until([] { return FrameLoop::Current().Time().FrameCount() % Turns == 0; });
		FrameLoop::Current().BeginPhysicsAnew();
		_signals.Tell(MissionRestartSignal{});
		co_await RealSeconds(1);
	}
}

void MissionRerun::LoadGame()
{
	// Taking the snapshot out ends the loop in AskForRestart, and a second cleared mission finds
	// nothing to load.
	const std::optional<GameSnapshot> snapshot = std::exchange(_wanted, std::nullopt);
	if (!snapshot)
		return;
	try
	{
		_loader.Upload(*snapshot);
		_isLoaded = true;
		_frame = 0;
		_town.SetActive(false);
		_loads.Load(_scenes.CurrentMissionSceneId());
	}
	catch (...)
	{
		_started.Fail(std::current_exception());
	}
}

void MissionRerun::Prepare()
{
	if (!_isLoaded)
		return;
	FrameLoop::Current().BeginPhysicsAnew();
	// Frames spent on loading differ between machines, so they don't count: after 90 or 200 of
	// them the fight begins at 0 alike.
	_frame = 0;
	Seed();
	_configs.Need<UnitsSkillsDictionary>().BeginTurnsAnew();
	_cameras.TuneAnew();
}

void MissionRerun::Start()
{
	if (!_frame || !std::exchange(_isLoaded, false))
		return;
	FrameLoop::Current().BeginPhysicsAnew();
	_started.Succeed();
}

// Seeds chance anew in each frame, since things that have nothing to do with the fight draw numbers, too.
void MissionRerun::Seed()
{
	// With seed 500, frame 3 draws from Random(503), whatever was drawn in the frames before.
	const int seed = static_cast<int>(Random(RandomSeedProvider::Seed() + *_frame).Next(0, std::numeric_limits<int>::max()));
	++*_frame;
	RandomServiceProvider::Reseed(seed);
	Random::OfEngine() = Random(~seed);
}

} // namespace rooftop
