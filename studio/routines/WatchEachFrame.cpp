/*
 * Keeps one event per context, which a callback in the frame loop's Routines phase raises.
 */
#include "studio/routines/WatchEachFrame.h"

#include "base/Context.h"
#include "engine/frame/FrameLoop.h"

namespace rooftop {

const Event<>& EachFrame()
{
	struct OfContext
	{
		Event<> Passed;
		// The callback captures this, so the object must stay at its address as long as the loop
		// calls it.
		OfContext() { FrameLoop::Current().Add(FramePhase::Routines, [this] { Passed.Tell(); }); }
	};
	return Context::Current().Get<OfContext>().Passed;
}

} // namespace rooftop
