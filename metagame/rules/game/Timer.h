#pragma once

#include "base/time/DateTime.h"

#include <memory>

namespace rooftop {

class IDateTimeProvider;
struct TimerState;

// A timer of the player's game, unlike `TimerManager::Timer`, which the preferences keep. It runs on while the game is closed,
// since only its start and its duration are saved. Whoever changes it saves the game.
class Timer
{
public:
	Timer(std::shared_ptr<TimerState> state, const IDateTimeProvider& clock);

	bool IsStarted() const;
	bool IsExpired() const;                  // false if it was never started
	rooftop::Duration RemainingTime() const; // below zero once it has run out
	float Progress() const;                  // 1 at the end
	DateTime StartTime() const;
	rooftop::Duration Duration() const;
	DateTime FinishTime() const;

	void Start(rooftop::Duration duration) { Restart(duration); }
	void Restart(rooftop::Duration duration);
	void Stop();
	void ChangeDuration(rooftop::Duration value); // shortens it by so much

private:
	std::shared_ptr<TimerState> _state;
	const IDateTimeProvider* _clock;
};

} // namespace rooftop
