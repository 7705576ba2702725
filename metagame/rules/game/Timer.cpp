/*
 * Works out everything about a timer from its saved start and duration and the present time.
 * Nothing ticks: expiry is found when somebody asks. A start equal to the default `DateTime` means
 * that the timer isn't running, and the duration is kept at zero or above.
 */
#include "metagame/rules/game/Timer.h"

#include "base/AssertUtils.h"
#include "metagame/rules/game/IDateTimeProvider.h"
#include "metagame/state/TimerState.h"

namespace rooftop {

static void RefuseNegative(Duration duration, const char* name)
{
	AssertUtils::IsValidArg(duration >= Duration(), name, "The value can't be negative");
}

// A saved record is checked as strictly as a new duration, so a negative one fails here and not in
// later sums.
Timer::Timer(std::shared_ptr<TimerState> state, const IDateTimeProvider& clock)
	: _state(std::move(state)), _clock(&clock)
{
	AssertUtils::NotNull(_state, "state");
	RefuseNegative(_state->Duration, "Duration");
}

bool Timer::IsStarted() const { return StartTime() > DateTime(); }
// A stopped timer finishes at the default `DateTime`, far in the past, so without the first check
// it would count as expired.
bool Timer::IsExpired() const { return IsStarted() && RemainingTime() <= rooftop::Duration(); }
Duration Timer::RemainingTime() const { return FinishTime() - _clock->UtcNow(); }

float Timer::Progress() const
{
	// Avoids a division by zero. A stopped timer has no duration either, so it reports 1 too.
	if (Duration() == rooftop::Duration())
		return 1;
	// With 10 s in all and 4 s left this is 0.4, so the progress is 0.6. At 2 s past the end it is
	// -0.2, and the 1.2 is capped to 1.
	double left = RemainingTime().TotalMilliseconds() / Duration().TotalMilliseconds();
	return static_cast<float>(std::min(1 - left, 1.0));
}

DateTime Timer::StartTime() const { return _state->StartTime; }
Duration Timer::Duration() const { return _state->Duration; }
DateTime Timer::FinishTime() const { return StartTime() + Duration(); }

void Timer::Restart(rooftop::Duration duration)
{
	RefuseNegative(duration, "duration");
	_state->StartTime = _clock->UtcNow();
	_state->Duration = duration;
}

void Timer::Stop()
{
	_state->StartTime = DateTime();
	_state->Duration = rooftop::Duration();
}

void Timer::ChangeDuration(rooftop::Duration value)
{
	// The start stays, so the finish moves closer. Taking 4 s off 10 s leaves 6 s; taking off 15 s
	// leaves zero, not -5 s, and a running timer is then expired.
	_state->Duration = std::max(Duration() - value, rooftop::Duration());
}

} // namespace rooftop
