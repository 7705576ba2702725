#pragma once

#include "engine/flow/Flow.h"

#include <functional>
#include <string>

namespace rooftop {

class Duration;

// For views that show how long something still takes, also while the game is paused.
class Countdown
{
public:
	// At once and then every second of real time.
	static Flow<> EverySecond(std::function<void()> tick);

	// "01:05:03". The hours go on counting.
	static std::string TextOf(Duration timeLeft);
};

} // namespace rooftop
