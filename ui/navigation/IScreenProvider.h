#pragma once

#include "ui/navigation/WindowKind.h"

namespace rooftop {

// Shows screens past the navigator, and gives their view models.
class IScreenProvider
{
public:
	virtual ~IScreenProvider() = default;

	template<class T>
	std::shared_ptr<T> Show(const CompleteAction& completeAction)
	{
		std::shared_ptr<T> screen = Get<T>();
		screen->TryShow.Execute(completeAction);
		return screen;
	}

	// The view model of a screen whose view stands.
	template<class T>
	std::shared_ptr<T> Get()
	{
		return std::static_pointer_cast<T>(GetWindow(WindowKindOf<T>, true));
	}

	// The view model alone, to be read or prepared.
	template<class T>
	std::shared_ptr<T> GetModel()
	{
		return std::static_pointer_cast<T>(GetModel(WindowKindOf<T>, true));
	}

protected:
	virtual std::shared_ptr<WindowViewModelBase> GetWindow(const WindowKind& kind, bool asSingle) = 0;
	virtual std::shared_ptr<WindowViewModelBase> GetModel(const WindowKind& kind, bool asSingle) = 0;
};

} // namespace rooftop
