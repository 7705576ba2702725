/*
 * Takes a window from request to end. `TryShow` begins it if it is hidden, answers whoever asked,
 * and then runs `AfterShow` once for that showing. `Hide` leads to `End`, which stops what ran
 * meanwhile before `OnHide` is called.
 */
#include "app/windows/WindowMediator.h"

#include "base/Log.h"
#include "ui/navigation/IViewNavigationTrackingService.h"

namespace rooftop {

AnyWindowMediator::AnyWindowMediator(std::shared_ptr<WindowViewModelBase> window, std::string name,
	IViewNavigationTrackingService* tracking)
	: _window(std::move(window)), _name(std::move(name)), _tracking(tracking),
	  _tryShow(_window->TryShow.Subscribe([this](const CompleteAction& done) { TryShow(done); })),
	  _hide(_window->Hide.Subscribe([this] { End(); }))
{
}

// An error here would end the navigator's rule, and windows behind this one would never show.
template<class Action>
void AnyWindowMediator::LogErrors(Action action)
{
	try
	{
		action();
	}
	catch (...)
	{
		Log::Current().WriteException(std::current_exception(), _name);
	}
}

void AnyWindowMediator::TryShow(const CompleteAction& done)
{
	if (!_isShown)
		TryBegin();
	// Asked again, because `OnShow` may have executed `Hide`, and `End` has then cleared the flag.
	if (_isShown)
		LogErrors([&] { Answer(done); });
	if (_isShown && std::exchange(_isJustShown, false))
		LogErrors([this] { AfterShow(); });
}

void AnyWindowMediator::TryBegin()
{
	// Stays false if `CanShow` throws, so a failed check counts as a refusal.
	bool canShow = false;
	LogErrors([&] { canShow = CanShow(); });
	if (!canShow)
		return _window->Hide.Execute();
	// Set before the hooks run, or a `Hide` from within them would find nothing to end.
	_isShown = _isJustShown = true;
	LogErrors([this] {
		if (_tracking)
			_tracking->ShowView(_name);
	});
	if (_isShown)
		LogErrors([this] {
			Hold();
			OnShow();
		});
}

void AnyWindowMediator::End()
{
	// A second `Hide`, or the one that answers a refusal, stops here.
	if (!std::exchange(_isShown, false))
		return;
	_whileShown.clear();
	_flows.Stop();
	LogErrors([this] {
		LetGo();
		OnHide();
	});
	LogErrors([this] {
		if (_tracking)
			_tracking->HideView(_name);
	});
}

} // namespace rooftop
