/*
 * Compares a stored moment with the current time at each tick, so that the count follows the clock
 * and not the number of ticks. With a second or more left a tick reports the seconds; otherwise it
 * triggers, after which the timer plans its next moment or stops. Starting and stopping enter it
 * in the manager's list and take it out.
 */
#include "studio/timers/Timer.h"

#include "base/Log.h"
#include "base/maths/Saturate.h"
#include "base/text/Format.h"

namespace rooftop {

TimerManager::Timer::Timer(std::string timerName, int delayInSeconds, bool autoRegisterNextTrigger, bool autoStartTimer)
	: _timerName(std::move(timerName)), _delayInSeconds(delayInSeconds),
	  _autoRegisterNextTrigger(autoRegisterNextTrigger), _nextTimerTrigger(_timerName)
{
	// A moment that was never set lies in year 1.
	if (_autoRegisterNextTrigger && _nextTimerTrigger.Value().Year() <= DateTime::UtcNow().Year() - 2)
		RegisterNextTriggerDate();
	if (autoStartTimer)
		Start();
}

void TimerManager::Timer::Start()
{
	if (!IsStarted())
		Instance().Register(*this);
}

void TimerManager::Timer::Start(Duration span)
{
	SetNextTriggerTime(DateTime::UtcNow() + span);
	Start();
}

void TimerManager::Timer::Stop()
{
	if (IsStarted())
		_startedAt->Unregister(*this);
}

int TimerManager::Timer::Tick()
{
	const int seconds = Seconds();
	if (seconds >= 1)
		Tell(TimerUpdateAction, seconds);
	else
		Trigger();
	return seconds;
}

void TimerManager::Timer::Trigger()
{
	// Kept for comparison: a listener that sets another moment keeps a single-shot timer running,
	// while an unchanged one stops it.
	const DateTime reached = _nextTimerTrigger.Value();
	// Planned before the listeners run, so that they read the next moment and not the one just
	// reached.
	if (_autoRegisterNextTrigger)
		RegisterNextTriggerDate();
	if (!Tell(TimerTriggerAction))
		return;
	if (_autoRegisterNextTrigger)
		RegisterNextTriggerDate();
	else if (_nextTimerTrigger.Value() == reached)
		Stop();
}

// An error of a listener must keep neither the other timers from their ticks nor this one from its next step.
template<class... Arguments>
bool TimerManager::Timer::Tell(Event<Arguments...>& event, const Arguments&... arguments)
{
	// Turns empty if a listener destroys the timer, whose name and other members must not be
	// touched after that.
	const Ref<Timer> self(*this);
	try
	{
		event.Raise(arguments...);
	}
	catch (...)
	{
		Log::Current().WriteException(std::current_exception(), self ? "timer " + _timerName : "timer");
	}
	return static_cast<bool>(self);
}

int TimerManager::Timer::Seconds()
{
	// A moment in year 1 lies some 64 billion seconds back, far beyond an int, so the number is
	// clamped.
	return SaturatedCast<int>((_nextTimerTrigger.Value() - DateTime::UtcNow()).TotalSeconds());
}

void TimerManager::Timer::RegisterNextTriggerDate()
{
	SetNextTriggerTime(DateTime::UtcNow() + Duration::FromSeconds(_delayInSeconds));
}

std::string TimerManager::Timer::GetFormatedTime(std::string_view format)
{
	const Duration left = _nextTimerTrigger.Value() - DateTime::UtcNow();
	return Format(format, left.Hours(), left.Minutes(), left.Seconds());
}

} // namespace rooftop
