#pragma once

#include "base/container/TypeKey.h"
#include "ui/core/PopupViewModelBase.h"

#include <memory>
#include <typeinfo>

namespace rooftop {

// A class of window view models that is told at run time: `WindowKindOf<LoadingPopupViewModel>`.
struct WindowKind
{
	const TypeKey& Type;
	const std::type_info& Class;
	bool IsPopup;
	std::shared_ptr<WindowViewModelBase> (*Make)();

	// False for classes that derive from it.
	bool IsExactly(const WindowViewModelBase& viewModel) const { return typeid(viewModel) == Class; }
};

template<class T>
inline constexpr WindowKind WindowKindOf{KeyOf<T>, typeid(T), std::is_base_of_v<PopupViewModelBase, T>,
	[]() -> std::shared_ptr<WindowViewModelBase> { return std::make_shared<T>(); }};

} // namespace rooftop
