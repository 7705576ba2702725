#pragma once

#include "studio/routines/CoroutineContainer.h"

#include <vector>

namespace rooftop {

// Ticks the started timers once a second of real time, in the order in which they were started. While there is
// none it rests.
class TimerManager
{
public:
	class Timer;

	// Each context has one. The composition binds this one.
	static TimerManager& Instance();

	TimerManager() = default;
	TimerManager(const TimerManager&) = delete;
	~TimerManager();

private:
	void Register(Timer& timer);
	void Unregister(Timer& timer);
	Flow<> Run();

	std::vector<Timer*> _timers;
	CoroutineContainer _timerRoutine;
};

} // namespace rooftop
