#pragma once

#include "ui/core/Shown.h"
#include "ui/core/ViewModelBase.h"

namespace rooftop {

class ViewBase;

// A short notice. The mediator executes `ShowNotification`; the view executes `NotificationHidden` when it
// has faded out, or the mediator does so earlier.
struct NotificationViewModelBase : ViewModelBase
{
	ActionCommand ShowNotification;
	ActionCommand NotificationHidden;

	void BindTo(ViewBase&, Bindings&) {}

protected:
	NotificationViewModelBase() = default;
};

} // namespace rooftop
