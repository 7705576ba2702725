#pragma once

#include "ui/navigation/WindowKind.h"

namespace rooftop {

// Brings up the full-screen windows, one after the other, and leads back from them.
class IUINavigator
{
public:
	virtual ~IUINavigator() = default;

	Event<WindowViewModelBase&> OnShowScreen; // just shown
	Event<WindowViewModelBase&> OnHideScreen; // just left by `Back`

	// Shows a screen, told by its view model. The action is handed to the window's mediator, which need not call
	// it.
	template<class T>
		requires(!WindowKindOf<T>.IsPopup)
	std::shared_ptr<T> Show(const CompleteAction& onCompleteAction = {})
	{
		return std::static_pointer_cast<T>(Show(WindowKindOf<T>, true, onCompleteAction));
	}

	// Shows a popup.
	template<class T>
		requires(WindowKindOf<T>.IsPopup)
	std::shared_ptr<T> Show(bool asSingle, const CompleteAction& onCompleteAction = {})
	{
		return std::static_pointer_cast<T>(Show(WindowKindOf<T>, asSingle, onCompleteAction));
	}

	virtual void Show(std::shared_ptr<WindowViewModelBase> model,
		const CompleteAction& onCompleteAction = {}) = 0;

	// Shows the window before this one. If there is none, nothing happens and the action isn't called.
	virtual void Back(const CompleteAction& onCompleteAction = {}) = 0;

protected:
	virtual std::shared_ptr<WindowViewModelBase> Show(const WindowKind& kind, bool asSingle,
		const CompleteAction& onCompleteAction) = 0;
};

} // namespace rooftop
