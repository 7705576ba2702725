#pragma once

#include "ui/core/Shown.h"
#include "ui/core/ViewModelBase.h"

#include <functional>

namespace rooftop {

class WindowBase;

// Called when a window is shown or hidden; may be empty.
using CompleteAction = std::function<void()>;

struct WindowCommand : NotifyCommand<CompleteAction>
{
	void Execute(const CompleteAction& completeAction = {}) { NotifyCommand::Execute(completeAction); }
};

// A window. Whoever wants it executes `TryShow`; its mediator fills the view model and answers with `Show`,
// which shows the view. `Hide` hides the view and tells the mediator.
struct WindowViewModelBase : ViewModelBase
{
	WindowCommand Show;
	WindowCommand TryShow;
	WindowCommand Hide;
	ActionCommand MakeVisible;   // lets it be seen and touched or not; what it does goes on
	ActionCommand MakeInvisible;

	void BindTo(WindowBase& view, Bindings& bindings);

protected:
	WindowViewModelBase() = default;
};

} // namespace rooftop
