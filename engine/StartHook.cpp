#include "engine/StartHook.h"

namespace rooftop {

namespace {
const StartHook* first = nullptr;
}

StartHook::StartHook(void (*run)()) : _run(run), _next(first) { first = this; }

void StartHook::RunAll()
{
	for (const StartHook* hook = first; hook; hook = hook->_next)
		hook->_run();
}

} // namespace rooftop
