/*
 * Compares 1,000 running timers, driven by the frame loop, with as many plain functions that read
 * the clock themselves.
 */
#include "base/Context.h"
#include "bench/Bench.h"
#include "engine/frame/FrameLoop.h"
#include "studio/timers/Timer.h"

#include <functional>
#include <memory>

using namespace rooftop;

BENCH(Timers)
{
	constexpr int Count = 1000;
	Context fresh;
	FrameLoop& frame = FrameLoop::Current();
	std::vector<std::unique_ptr<TimerManager::Timer>> timers;
	std::vector<std::function<int()>> functions;
	int heard = 0;
	for (int i = 0; i < Count; ++i)
	{
		timers.push_back(std::make_unique<TimerManager::Timer>("Timer" + std::to_string(i)));
		timers.back()->TimerUpdateAction.Subscribe([&heard](int) { ++heard; }).EndWith(*timers.back());
		// A day is far longer than the frames measured here, so the timers keep running.
		timers.back()->Start(Duration::FromDays(1));
		functions.push_back([&heard, end = DateTime::UtcNow()] {
			++heard;
			return static_cast<int>((end - DateTime::UtcNow()).TotalSeconds());
		});
	}
	auto callAll = [&] {
		for (const std::function<int()>& function : functions)
			Keep(function());
	};
	// The frame lasts a whole second, so one call takes every timer a second further.
	auto passSecond = [&] { frame.RunFrame(1); };
	Compare("a second with 1,000 timers (peer: functions that read the clock)", passSecond, callAll);
	Measure("a frame in which no second ends", [&] { frame.RunFrame(0); });
}
