#pragma once

#include "base/container/TypeKey.h"
#include "base/records/Describe.h"

#include <memory>

namespace rooftop {

class SceneObject;
class ViewBase;
struct ViewModelBase;

// Gives the views of widgets and takes them back.
class IComponentViewFactory
{
public:
	virtual ~IComponentViewFactory() = default;

	// A view below the parent, bound to the view model: the one that was released last, or a new one. Without
	// injection a new one is made faster, but gets no services.
	template<class View>
	View& Get(std::shared_ptr<typename View::Model> viewModel, SceneObject& parent, bool useDi = true)
	{
		return *static_cast<View*>(
			Get(RecordOf<View>::Info, KeyOf<typename View::Model>, std::move(viewModel), parent, useDi));
	}

	// Unbinds a view and keeps it for later. Harmless for one that is gone or was released before.
	virtual void Release(const Ref<ViewBase>& view) = 0;

protected:
	// The view seen as that class.
	virtual void* Get(const Description& viewClass, const TypeKey& modelType,
		std::shared_ptr<ViewModelBase> viewModel, SceneObject& parent, bool useDi) = 0;
};

} // namespace rooftop
