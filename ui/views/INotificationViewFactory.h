#pragma once

#include "base/Ref.h"
#include "base/container/TypeKey.h"

#include <memory>

namespace rooftop {

class ViewBase;
struct ViewModelBase;

// Gives the views of notifications and takes them back.
class INotificationViewFactory
{
public:
	virtual ~INotificationViewFactory() = default;

	// A view where notifications appear, bound to the view model: the one that was released last, or a new
	// one.
	template<class ViewModel>
	ViewBase& Get(std::shared_ptr<ViewModel> viewModel) { return Get(KeyOf<ViewModel>, std::move(viewModel)); }

	// Unbinds a view and keeps it for later. Harmless for one that is gone or was released before.
	virtual void Release(const Ref<ViewBase>& view) = 0;

protected:
	virtual ViewBase& Get(const TypeKey& modelType, std::shared_ptr<ViewModelBase> viewModel) = 0;
};

} // namespace rooftop
