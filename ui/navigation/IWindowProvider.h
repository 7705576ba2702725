#pragma once

#include "ui/navigation/WindowKind.h"

namespace rooftop {

// Gives the view models of windows, together with their views, which are made on the first request.
class IWindowProvider
{
public:
	virtual ~IWindowProvider() = default;

	template<class T>
	std::shared_ptr<T> GetScreen()
	{
		return std::static_pointer_cast<T>(GetWindow(WindowKindOf<T>, true));
	}

	template<class T>
	std::shared_ptr<T> GetPopup(bool asSingle)
	{
		return std::static_pointer_cast<T>(GetWindow(WindowKindOf<T>, asSingle));
	}

	virtual std::shared_ptr<WindowViewModelBase> GetWindow(const WindowKind& kind, bool asSingle) = 0;
};

} // namespace rooftop
