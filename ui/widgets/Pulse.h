#pragma once

#include "engine/scene/Component.h"
#include "engine/tween/Sequence.h"

namespace rooftop {

// Something that swells a little, again and again, to be seen. Times are seconds of real time.
class Pulse : public Component
{
public:
	float Scale = 1.05f;
	float Duration = 1;  // one way; the way back takes as long
	float Pause = 0;
	bool PlaysWhenEnabled = false;

	void Play();
	void Stop() { _sequence.Kill(); }

	void WhenEnabled() override;
	void WhenDisabled() override { Stop(); }

	DESCRIBED(Pulse)

private:
	Sequence _sequence;
};

} // namespace rooftop
