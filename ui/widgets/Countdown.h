#pragma once

#include "base/events/Event.h"
#include "engine/scene/Component.h"

#include <string>

namespace rooftop {

class Duration;

// Tells its view every second of real time to show how long something still takes. If it is started while it is hidden, it
// begins when it shows. Hiding it ends it.
class Countdown : public Component
{
public:
	Event<> Tick;

	// The first tick comes at once.
	void Start();
	void Stop() { _isCounting = false; }

	// "01:05:03". There are no days: the hours go on counting.
	static std::string TextOf(Duration timeLeft);

	void Update() override;
	void WhenDisabled() override { Stop(); }

	DESCRIBED(Countdown)

private:
	bool _isCounting = false;
	float _untilTick = 0; // seconds
};

} // namespace rooftop
