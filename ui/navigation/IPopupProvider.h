#pragma once

#include "ui/navigation/WindowKind.h"

namespace rooftop {

// Shows popups past the navigator: they don't come into its history, and no rule of navigation runs.
class IPopupProvider
{
public:
	virtual ~IPopupProvider() = default;

	template<class T>
	std::shared_ptr<T> Show(const CompleteAction& completeAction, bool asSingle = false)
	{
		std::shared_ptr<T> popup = Get<T>(asSingle);
		popup->TryShow.Execute(completeAction);
		return popup;
	}

	// The view model of a popup whose view stands. Unless it is the single one, each call makes another view.
	template<class T>
	std::shared_ptr<T> Get(bool asSingle)
	{
		return std::static_pointer_cast<T>(GetWindow(WindowKindOf<T>, asSingle));
	}

protected:
	virtual std::shared_ptr<WindowViewModelBase> GetWindow(const WindowKind& kind, bool asSingle) = 0;
};

} // namespace rooftop
