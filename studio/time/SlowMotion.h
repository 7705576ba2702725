#pragma once

#include "engine/flow/Flows.h"

#include <functional>

namespace rooftop {

// Waits so long in real time, however slowly the game runs; but a pause holds it.
Flow<> RealSecondsOfPlay(float seconds);

// Waits like `RealSecondsOfPlay` and passes how much of the time is over: 0 at once, then a value a frame, and 1 in the end.
Flow<> RealLerpOfPlay(float seconds, std::function<void(float part)> act);

// Slows the game down for as long as its owner wants:
//
//     _slowMotion.Set(0.2f);
//     co_await RealSecondsOfPlay(1);
//     _slowMotion.TakeBack();            // at the latest with this object
//
// Others may want the same meanwhile: each has one of his own, and the slowest counts.
class SlowMotion
{
public:
	~SlowMotion() { TakeBack(); }

	// The usual pace is 1. Whoever follows a curve calls this again and again. Given real seconds, time gets there smoothly,
	// and stays where it is as soon as `cancel` says so.
	void Set(float timeScale, float seconds = 0, std::function<bool()> cancel = {});
	void TakeBack(float seconds = 0, std::function<bool()> cancel = {}) { Set(1, seconds, std::move(cancel)); }

	float TimeScale() const { return _timeScale; }
	bool IsChanging() const { return _change.IsPending(); }

private:
	Flow<> GoTo(float timeScale, float seconds, std::function<bool()> cancel);
	void GoTo(float timeScale);

	float _timeScale = 1;
	Flows _flows;
	Task<> _change;
};

} // namespace rooftop
