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
// After a pause the slow motion goes on. It ends as soon as somebody else sets another time scale, which then stays.
class SlowMotion
{
public:
	~SlowMotion() { TakeBack(); }

	void Set(float timeScale); // above 0; again and again, if it follows a curve
	void TakeBack();

	bool IsOn() const { return _watch.IsPending(); }

private:
	Flow<> Watch();

	float _timeScale = 1;
	Flows _flows;
	Task<> _watch;
};

} // namespace rooftop
