#pragma once

#include "ui/navigation/WindowKind.h"

namespace rooftop {

// Makes the view models of windows.
class IWindowModelsFactory
{
public:
	virtual ~IWindowModelsFactory() = default;

	// With `asSingle` it is the one that all share. Once that one exists, everybody gets it.
	template<class T>
	std::shared_ptr<T> Build(bool asSingle)
	{
		return std::static_pointer_cast<T>(Build(WindowKindOf<T>, asSingle));
	}

	virtual std::shared_ptr<WindowViewModelBase> Build(const WindowKind& kind, bool asSingle) = 0;
};

} // namespace rooftop
