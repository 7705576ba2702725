/*
 * Waits for a Duration in real time, turned into float seconds.
 */
#include "studio/routines/TaskExtensions.h"

namespace rooftop {

Flow<> TaskExtensions::WaitFor(Duration duration)
{
	co_await RealDelay(static_cast<float>(duration.TotalSeconds()));
}

} // namespace rooftop
