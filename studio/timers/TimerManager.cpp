#include "studio/timers/TimerManager.h"

#include "base/Context.h"
#include "engine/flow/Waits.h"
#include "studio/timers/Timer.h"

#include <algorithm>

namespace rooftop {

TimerManager& TimerManager::Instance() { return Context::Current().Get<TimerManager>(); }

TimerManager::~TimerManager()
{
	for (Timer* timer : _timers)
		timer->_startedAt = nullptr;
}

void TimerManager::Register(Timer& timer)
{
	_timers.push_back(&timer);
	timer._startedAt = this;
	if (_timers.size() == 1)
		_timerRoutine.Start(Run());
}

void TimerManager::Unregister(Timer& timer)
{
	std::erase(_timers, &timer);
	timer._startedAt = nullptr;
	if (_timers.empty())
		_timerRoutine.Stop();
}

// A timer that leaves the list in its own tick moves the next one into its place, which then waits a second.
Flow<> TimerManager::Run()
{
	for (;;)
	{
		for (std::size_t i = 0; i < _timers.size(); ++i)
			_timers[i]->Tick();
		co_await RealSeconds(1);
	}
}

} // namespace rooftop
