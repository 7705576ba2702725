/*
 * Gives a flow's uncaught error to its runner and records where it escaped.
 */
#include "engine/flow/Flow.h"

namespace rooftop {

void FlowPromise::unhandled_exception()
{
	*Error = std::current_exception();
	Run->Task().NoteEscape(*Error, Place);
}

} // namespace rooftop
