#pragma once

#include "engine/scene/Component.h"
#include "ui/core/Shown.h"

#include <memory>
#include <vector>

namespace rooftop {

class IComponentViewFactory;
struct TypeKey;
struct ViewModelBase;

// What all views share; see `View`.
class ViewBase : public Component
{
public:
	// The view model is of exactly this type.
	virtual const TypeKey& ModelType() const = 0;
	void BindUntyped(std::shared_ptr<ViewModelBase> viewModel);

	// It still refers to its view model afterwards.
	void Unbind();

	// Fades it in or out and lets it hear touches or not, without ending anything that it does.
	void MakeVisible();
	void MakeInvisible();

	void Construct(IComponentViewFactory& componentFactory);
	void WhenDestroyed() override;

	DESCRIBED(ViewBase)

protected:
	// After the view model's list is bound, so that the view holds all values: connects what isn't listed,
	// such as buttons and child views.
	virtual void OnBind() {}

	// Ends what `OnBind` began, except for what ends by itself. A bound view that is unbound and destroyed
	// later comes here twice.
	virtual void OnUnbind() {}

	virtual void OnMakeVisible() {}
	virtual void OnMakeInvisible() {}

	// Ends with the binding.
	void WhileBound(Subscription subscription) { _bindings.push_back(std::move(subscription)); }

	// Binds a view inside this one to a part of the view model, until this one is unbound.
	template<class ChildView>
	void BindChild(ChildView& child, typename ChildView::Model& part)
	{
		child.Bind(std::shared_ptr<typename ChildView::Model>(_viewModel, &part));
		_children.push_back(&child);
	}

	// Gives child views of lists and takes them back. Null in a view that was made without the container.
	IComponentViewFactory* ComponentFactory = nullptr;

	std::shared_ptr<ViewModelBase> _viewModel;

private:
	virtual void BindShown(Bindings& bindings) = 0;

	Bindings _bindings;
	std::vector<Ref<ViewBase>> _children;
};

} // namespace rooftop
