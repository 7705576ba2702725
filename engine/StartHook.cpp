/*
 * Hooks link themselves into one list as they are constructed, so RunAll calls the newest first.
 */
#include "engine/StartHook.h"

namespace rooftop {

namespace {
// Already null before any hook's constructor runs, in whatever file.
const StartHook* first = nullptr;
}

StartHook::StartHook(void (*run)(), StartMoment moment) : _run(run), _moment(moment), _next(first) { first = this; }

void StartHook::RunAll(StartMoment moment)
{
	for (const StartHook* hook = first; hook; hook = hook->_next)
		if (hook->_moment == moment)
			hook->_run();
}

} // namespace rooftop
