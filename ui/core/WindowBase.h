#pragma once

#include "ui/core/ViewBase.h"
#include "ui/core/WindowViewModelBase.h"

namespace rooftop {

// The view of a screen or popup.
class WindowBase : public ViewBase
{
public:
	// Does nothing, and doesn't call back, where the window is active already.
	virtual void Show(const CompleteAction& completeAction);

	// Does nothing, and doesn't call back, where it is inactive already.
	virtual void Hide(const CompleteAction& completeAction);
};

} // namespace rooftop
