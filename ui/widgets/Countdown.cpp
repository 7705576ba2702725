/*
 * Raises a tick at the start and then one for each second of unscaled time, at most one a frame.
 */
#include "ui/widgets/Countdown.h"

#include "base/text/Format.h"
#include "base/time/Duration.h"
#include "engine/frame/FrameLoop.h"

namespace rooftop {

DESCRIBE_DERIVED(Countdown, Component)

void Countdown::Start()
{
	// The state is set before the tick, so a listener may call Stop in it.
	_isCounting = true;
	_untilTick = 1;
	Tick.Raise();
}

void Countdown::Update()
{
	if (!_isCounting)
		return;
	_untilTick -= FrameLoop::Current().Time().UnscaledDeltaTime();
	if (_untilTick > 0)
		return;
	// Adding keeps the overshoot: at -0.1 the next tick is due in 0.9 seconds, so delays don't add
	// up.
	_untilTick += 1;
	Tick.Raise();
}

std::string Countdown::TextOf(Duration timeLeft)
{
	return Format("{0:00}:{1:00}:{2:00}", timeLeft.Ticks() / Duration::TicksAnHour, timeLeft.Minutes(), timeLeft.Seconds());
}

} // namespace rooftop
