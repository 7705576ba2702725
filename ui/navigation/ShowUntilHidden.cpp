/*
 * Listens for Hide before the window is shown, so that a window which hides while it is being
 * shown still ends the wait.
 */
#include "ui/navigation/ShowUntilHidden.h"

#include "engine/flow/CompletionSource.h"
#include "engine/flow/Waits.h"
#include "ui/navigation/IUINavigator.h"

namespace rooftop {

namespace {

struct Hiding
{
	explicit Hiding(WindowViewModelBase& window)
		: _hide(window.Hide.Subscribe([hidden = _hidden] { hidden.Succeed(); })) {}

	Flow<> Wait()
	{
		co_await _hidden.Task();
		co_await NextUpdate();
	}

private:
	// Has to stand above _hide: members are initialised in this order, and the subscription's
	// handler copies this one.
	CompletionSource<> _hidden;
	Subscription _hide;
};

} // namespace

Flow<> ShowUntilHidden(std::shared_ptr<WindowViewModelBase> window)
{
	Hiding hiding(*window);
	window->TryShow.Execute();
	co_await hiding.Wait();
}

Flow<> ShowUntilHidden(IUINavigator& navigator, std::shared_ptr<WindowViewModelBase> window)
{
	Hiding hiding(*window);
	navigator.Show(window);
	co_await hiding.Wait();
}

} // namespace rooftop
