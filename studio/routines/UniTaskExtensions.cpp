/*
 * Lets a routine wait for a task by polling; a task that is already done costs no frame.
 */
#include "studio/routines/UniTaskExtensions.h"

#include "engine/flow/Waits.h"

namespace rooftop {

Flow<> UniTaskExtensions::WaitForUniTaskComplete(Task<> uniTask)
{
	while (uniTask.IsPending())
		co_await NextFrame();
}

} // namespace rooftop
