/*
 * Times the start of a game up to the login, then splits it into steps. Whole starts are measured
 * from outside, while the steps are differences between times found in the log, averaged over many
 * starts.
 */
#include "app/composition/GameStart.h"
#include "base/Log.h"
#include "bench/Bench.h"
#include "engine/Engine.h"
#include "engine/assets/Assets.h"
#include "engine/assets/ContentFolder.h"
#include "engine/frame/FrameLoop.h"

#include <cstdlib>
#include <string>

using namespace rooftop;

namespace {

// The log tells each step of the start with its time in milliseconds.
double TimeOf(const std::vector<LogLine>& lines, const std::string& step)
{
	// The first line with the step wins, and a step that isn't found gives 0. The 5 skips "TF."
	// and "=(": "TF.Game.Initialize=(123" is read as 0.123 seconds.
	for (const LogLine& line : lines)
		if (std::size_t at = line.Message.find("TF." + step + "=("); at != std::string::npos)
			return std::atof(&line.Message[at + step.size() + 5]) / 1000;
	return 0;
}

std::vector<LogLine> StartAndLogin(double pause = 0)
{
	Engine engine;
	// Waits by spinning until the engine's time reaches the pause; without one the loop is
	// skipped.
	while (pause > 0 && FrameLoop::Current().Time().RealTime() < pause)
		continue;
	std::vector<LogLine>& lines = Log::Current().KeepLines();
	StartGame(engine);
	RunToLogin(engine);
	return lines;
}

} // namespace

BENCH(Start)
{
	Measure("read the content and start a new game, to the login", [] {
		{
			Context context;
			Assets::Current().Load(FindContentFolder());
		}
		StartAndLogin();
	});
	Measure("start a new game, to the login", [] { StartAndLogin(); });

	const std::string states[] = {"BootstrapState", "ServicesInitializeState", "GameInitializeState",
		"PreloadedState", "LoadLevelState"};
	constexpr int Runs = 1000; // at other parts of a millisecond, since the log rounds to whole ones
	double composition = 0;
	double seconds[std::size(states)] = {};
	for (int run = 0; run < Runs; ++run)
	{
		// The pauses go from 5 ms to just under 6, 5.5 in run 500, so that the rounding evens out
		// in the sum.
		const std::vector<LogLine> lines = StartAndLogin(0.005 + 0.001 * run / Runs);
		composition += TimeOf(lines, "Game.Initialize") - TimeOf(lines, "ServicesInstaller.Begin");
		for (std::size_t i = 0; i < std::size(states); ++i)
			seconds[i] += TimeOf(lines, states[i] + ".Exit") - TimeOf(lines, states[i] + ".Enter");
	}
	Tell("  of which composition", composition / Runs);
	for (std::size_t i = 0; i < std::size(states); ++i)
		Tell("  of which " + states[i], seconds[i] / Runs);
}
