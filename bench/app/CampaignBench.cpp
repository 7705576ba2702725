/*
 * Plays the campaign with a simulated phone player, as fast as frames can be run, and times it.
 * The constructor starts the game, logs in and hands control to the player's flow; from then on
 * each frame moves both on. A signal subscription keeps the flag that tells whether a mission is
 * being fought, and the timing methods step frames until it is set. The long bench prints the
 * objects and the memory before and after an hour of play.
 */
#include "app/composition/GameStart.h"
#include "app/player/PhonePlayer.h"
#include "base/Log.h"
#include "base/container/Container.h"
#include "base/events/SignalBus.h"
#include "base/ids/SceneId.h"
#include "bench/Bench.h"
#include "engine/Engine.h"
#include "engine/flow/Flows.h"
#include "engine/frame/FrameLoop.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"
#include "game/flow/ISceneLoadService.h"
#include "game/signals/CampaignSignals.h"

#include <fstream>
#include <unistd.h>

using namespace rooftop;

namespace {

// The campaign in the hands of somebody with a phone, as fast as the machine can.
class PlayedCampaign
{
public:
	PlayedCampaign()
	{
		Log::Current().KeepLines();
		FrameLoop::Current().Time().SetRealTime(0);
		StartGame(_engine);
		_start = Services().Signals().Subscribe<CampaignStateChangedSignal>([this](const CampaignStateChangedSignal& signal) {
			_isInMission = signal.State == BattleLoopState::Started;
		});
		RunToLogin(_engine);
		_player = std::make_unique<PhonePlayer>(Services(), 0);
		_hands.Start(_player->Play());
		RunToMission();
	}

	Container& Services() { return _engine.Services(); }
	void Frame() { _engine.Frames(1); }

	// The next one, once this one is over.
	void RunToMission()
	{
		while (!_isInMission)
			Frame();
	}

	// Seconds of the average frame in the fights of so many frames.
	double FrameInFights(int frames)
	{
		double seconds = 0;
		for (int frame = 0; frame < frames; ++frame)
		{
			// Frames between two missions are run here, outside the timer, so that only frames
			// which begin in a fight are counted.
			RunToMission();
			seconds += SecondsOf([this] { Frame(); });
		}
		return seconds / frames;
	}

	void LoadSceneAnew()
	{
		Services().Resolve<ISceneLoadService>().Load(SceneId("City"));
		// Cleared by hand, since the mission just left may have set it. RunToMission would
		// otherwise return at once, before the new scene has a fight.
		_isInMission = false;
		RunToMission();
	}

private:
	// Declared first and so destroyed last, after the subscription, the player and the flows that
	// work with its services.
	Engine _engine;
	Subscription _start;
	bool _isInMission = false;
	std::unique_ptr<PhonePlayer> _player;
	Flows _hands;
};

int CountObjects()
{
	int count = 0;
	// The lambda is handed itself, as it has no name to call in its own body. The written return
	// type is needed too: it can't be deduced while the recursion uses it.
	auto look = [&](auto& self, const SceneObject& object) -> void {
		++count;
		for (const SceneObject& child : object.Children())
			self(self, child);
	};
	for (const SceneObject& object : Scenes::Current().Active().Objects())
		look(look, object);
	return count;
}

double MegabytesInUse()
{
	long all = 0, resident = 0;
	// The first two numbers are the whole and the resident size, both in pages: 25,600 pages of
	// 4,096 bytes make 104.9 MB. If the file can't be read, the result is 0.
	std::ifstream("/proc/self/statm") >> all >> resident;
	return static_cast<double>(resident) * static_cast<double>(sysconf(_SC_PAGESIZE)) / 1e6;
}

} // namespace

BENCH(Campaign)
{
	PlayedCampaign game;
	Tell("a frame of a mission's fight, with the battle screen", game.FrameInFights(10'000));
	Tell("from a mission through the fade into another scene's", SecondsOf([&] { game.LoadSceneAnew(); }));
}

// Whether anything grows that shouldn't: the second half of an hour is compared with its beginning.
BENCH_ON_REQUEST(Hour)
{
	constexpr int Minute = 60 * 60; // in frames
	PlayedCampaign game;
	for (int frame = 0; frame < 5 * Minute; ++frame)
		game.Frame();
	// Both counts are taken just after this load and the start of a mission, so that they compare
	// the same moment of the game.
	game.LoadSceneAnew();
	const int objects = CountObjects();
	const double megabytes = MegabytesInUse();
	const double seconds = SecondsOf([&] {
		for (int frame = 0; frame < 60 * Minute; ++frame)
			game.Frame();
	});
	game.LoadSceneAnew();
	std::printf("an hour in %.0f s, %.0f times as fast as real time\n", seconds, 3600 / seconds);
	std::printf("objects in the scene: %d, then %d\nmemory: %.1f MB, then %.1f MB\n", objects, CountObjects(), megabytes,
		MegabytesInUse());
}
