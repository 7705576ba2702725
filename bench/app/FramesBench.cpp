/*
 * Plays a new player's first missions several times over and reports the processor time of each
 * frame. FirstMissions fixes the clock, the seeds and the preferences before the game starts, then
 * steps single frames and records their time, their story and whether a loading screen hid them.
 * PlayFirstMissions repeats the play and keeps the smallest time for each frame by its index,
 * which has a meaning only while the runs go alike. One bench tells how the times are spread, the
 * other lists the longest frames.
 */
#include "app/composition/GameStart.h"
#include "app/player/PhonePlayer.h"
#include "app/player/PlayReporter.h"
#include "base/Log.h"
#include "base/container/Container.h"
#include "base/events/SignalBus.h"
#include "base/random/Random.h"
#include "base/random/RandomSeedProvider.h"
#include "base/time/WallClock.h"
#include "bench/Bench.h"
#include "engine/Engine.h"
#include "engine/flow/Flows.h"
#include "engine/frame/FrameLoop.h"
#include "game/signals/GameFlowSignals.h"
#include "ui/navigation/IWindowModelsFactory.h"
#include "ui/popups/FadePopupViewModel.h"
#include "ui/popups/LoadingPopupViewModel.h"

#include <algorithm>
#include <cstdio>
#include <cstdlib>
#include <ctime>
#include <filesystem>

#if __has_include(<valgrind/callgrind.h>)
#include <valgrind/callgrind.h>
#else
#define CALLGRIND_START_INSTRUMENTATION
#define CALLGRIND_STOP_INSTRUMENTATION
#endif

using namespace rooftop;

namespace {

struct PlayedFrame
{
	double Seconds;
	bool IsSeen;       // no loading screen hid the game when it began
	std::string Story; // what the log and the reporter told in it
};

using PlayedFrames = std::vector<PlayedFrame>;

// Reads a setting from the environment. Text that isn't a number counts as 0, not as the default:
// MISSIONS=x ends the play right after the login.
int NumberOf(const char* variable, int otherwise)
{
	const char* value = std::getenv(variable);
	return value ? std::atoi(value) : otherwise;
}

// The processor's time, which others who work on the machine hardly change.
double ProcessorSeconds()
{
	timespec time{};
	// Counts the calling thread alone: work that a frame gives to other threads isn't in the
	// result.
	clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
	return static_cast<double>(time.tv_sec) + static_cast<double>(time.tv_nsec) / 1e9;
}

// Whether a loading screen hides the game: the first one from the start, the fade from when it has covered all.
class LoadingScreens
{
public:
	// The state is known only from the events of the popups, so this has to be built before the
	// first frame runs.
	explicit LoadingScreens(IWindowModelsFactory& windows)
		: _loading(windows.Build<LoadingPopupViewModel>(true)), _fade(windows.Build<FadePopupViewModel>(true)),
		  _subscriptions{
			  _loading->Hide.Subscribe([this] { _isLoading = false; }),
			  _fade->Show.Subscribe([this] { _isFadeWanted = true; }),
			  _fade->Hide.Subscribe([this] { _isFadeWanted = _isFaded = false; }),
			  _fade->OnFadeAnimationFinish.Subscribe([this](bool isFaded) { _isFaded = isFaded && _isFadeWanted; })}
	{
	}

	bool HideGame() const { return _isLoading || _isFaded; }

private:
	std::shared_ptr<LoadingPopupViewModel> _loading;
	std::shared_ptr<FadePopupViewModel> _fade;
	bool _isLoading = true;
	// Keeps a late animation from counting. After Show, a finished fade hides the game; after
	// Hide, the same event leaves it seen.
	bool _isFadeWanted = false;
	bool _isFaded = false;
	// Declared last, so that the flags are set before a handler can write to them, and destroyed
	// before the models it came from.
	Subscription _subscriptions[4];
};

// Every frame of a new player's first missions, behind loading screens too. The same frames each time.
class FirstMissions
{
public:
	explicit FirstMissions(int seed) : _engine({.Preferences = EmptyFolder()})
	{
		FrameLoop::Current().Time().SetRealTime(0);
		// The seeds are set before StartGame, so that whatever the start draws is already the same
		// in each run.
		RandomSeedProvider::SetGuid(Guid());
		Random::OfEngine() = Random(seed);
		StopClock();
		StartGame(_engine);
		_loadingScreens.emplace(_engine.Services().Resolve<IWindowModelsFactory>());
		_reporter.emplace(_engine.Services(), [this](const std::string& line) { _story += line + "\n"; });

		bool isLoggedIn = false;
		Subscription login = _engine.Services().Signals().Subscribe<LoginCompleteSignal>([&] { isLoggedIn = true; });
		while (!isLoggedIn)
			Run();
		PhonePlayer player(_engine.Services(), seed);
		Flows hands;
		hands.Start(player.Play());
		const int missions = NumberOf("MISSIONS", 40);
		// Ends after enough missions, or as soon as the profiled frame is recorded: FRAME=28125
		// stops at 28,126 frames, as they are numbered from 0 and those before the login count
		// too.
		while (_reporter->EndedMissions() < missions && (_profiled < 0 || std::ssize(Frames) <= _profiled))
			Run();
	}

	PlayedFrames Frames;

private:
	// Removes what an earlier run has left, or the player wouldn't be new. The folder itself isn't
	// created here.
	static std::string EmptyFolder()
	{
		const std::filesystem::path folder = std::filesystem::temp_directory_path() / "rooftop-frames-bench";
		std::filesystem::remove_all(folder);
		return folder;
	}

	// Ties the date to the frame loop's time: at 90 seconds the clock stands a minute and a half
	// after the fixed start.
	void StopClock()
	{
		const double seconds = FrameLoop::Current().Time().RealTime();
		WallClock::Current().SetUtcNow(DateTime(2026, 3, 2) + Duration::FromSeconds(seconds));
	}

	void Run()
	{
		StopClock();
		// The count of recorded frames is the index of the one about to run. With the default of
		// -1 none is profiled.
		const bool isProfiled = std::ssize(Frames) == _profiled;
		if (isProfiled)
			CALLGRIND_START_INSTRUMENTATION;
		const bool isSeen = !_loadingScreens->HideGame();
		const double start = ProcessorSeconds();
		_engine.Frames(1);
		// Read before the log is copied, so that the bookkeeping below isn't charged to the frame.
		const double seconds = ProcessorSeconds() - start;
		if (isProfiled)
			CALLGRIND_STOP_INSTRUMENTATION;
		for (const LogLine& line : _log)
			_story += "    " + line.Message.substr(0, 150) + "\n";
		// Emptied after each frame, or its lines would be told again in the story of the next.
		_log.clear();
		Frames.push_back({seconds, isSeen, std::exchange(_story, {})});
	}

	Engine _engine;
	// A reference to the log's own list, so clearing it in Run clears the lines that the log
	// keeps.
	std::vector<LogLine>& _log = Log::Current().KeepLines();
	std::string _story;
	// Optional because both need the services of a started game, which exist only in the middle of
	// the constructor.
	std::optional<LoadingScreens> _loadingScreens;
	std::optional<PlayReporter> _reporter;
	const int _profiled = NumberOf("FRAME", -1);
};

// Of three runs the best of each frame: a busy machine only makes it longer.
PlayedFrames PlayFirstMissions(int seed)
{
	// The stories and the seen flags stay those of this first run; later runs only lower the
	// times. Each game is gone at the end of its line, so two never run side by side.
	PlayedFrames best = FirstMissions(seed).Frames;
	for (int run = 1; run < NumberOf("RUNS", 3); ++run)
	{
		const PlayedFrames again = FirstMissions(seed).Frames;
		if (again.size() != best.size())
			std::printf("Only %zu frames after %zu: something isn't the same in each run.\n", again.size(), best.size());
		// Goes only as far as both runs do. Frames past the end of a shorter run keep the time
		// they had.
		for (std::size_t i = 0; i < std::min(again.size(), best.size()); ++i)
			best[i].Seconds = std::min(best[i].Seconds, again[i].Seconds);
	}
	return best;
}

} // namespace

BENCH(Frames)
{
	PlayedFrames frames = PlayFirstMissions(1);
	// Longest first, so a place in the list is a share of the frames: of 30,000, the one at 300 is
	// reached or passed by one in a hundred.
	std::ranges::sort(frames, std::greater(), &PlayedFrame::Seconds);
	Tell("half of the frames of forty missions last at least", frames[frames.size() / 2].Seconds);
	Tell("  one in a hundred", frames[frames.size() / 100].Seconds);
	Tell("  one in ten thousand", frames[frames.size() / 10'000].Seconds);
	Tell("  the longest", frames.front().Seconds);
	Tell("  the longest that no loading screen hides", std::ranges::find_if(frames, &PlayedFrame::IsSeen)->Seconds);
}

// Which frames are the longest, and what happened in them. SEED, MISSIONS and RUNS change the game. What one of them did:
//
//     RUNS=1 FRAME=28125 valgrind --tool=callgrind --instr-atstart=no build/play/bench_all LongestFrames
BENCH_ON_REQUEST(LongestFrames)
{
	const PlayedFrames frames = PlayFirstMissions(NumberOf("SEED", 1));
	// Pointers are sorted and not the frames, so that the distance from the start of the list
	// still gives a frame's number in the play, the one that FRAME takes.
	std::vector<const PlayedFrame*> order;
	for (const PlayedFrame& frame : frames)
		order.push_back(&frame);
	std::ranges::sort(order, std::greater(), &PlayedFrame::Seconds);
	// The smaller of the two, since a resize beyond the end would add null pointers.
	order.resize(std::min<std::size_t>(order.size(), NumberOf("COUNT", 30)));
	for (const PlayedFrame* frame : order)
		std::printf("frame %td: %.3f ms%s\n%s", frame - frames.data(), frame->Seconds * 1000,
			frame->IsSeen ? "" : ", hidden by a loading screen", frame->Story.c_str());
}
