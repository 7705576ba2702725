#include "app/windows/notifications/NewLevelWindow.h"

#include "game/flow/UntilFree.h"

namespace rooftop {

void NewLevelWindow::OpenWhenFree(std::function<void()> open)
{
	_waiting.Stop();
	_waiting = _flows.Start(Open(std::move(open)));
}

Flow<> NewLevelWindow::Open(std::function<void()> open)
{
	constexpr float TimeToBreathe = 1; // seconds: the first missions follow each other closely
	co_await UntilFree(_freePlay, _shown, TimeToBreathe);
	open();
}

} // namespace rooftop
