#include "ui/core/ViewBase.h"

#include "base/container/Container.h"
#include "ui/core/ViewModelBase.h"
#include "ui/views/IComponentViewFactory.h"

namespace rooftop {

DESCRIBE_DERIVED(ViewBase, Component)

void ViewBase::Construct(IComponentViewFactory& componentFactory) { ComponentFactory = &componentFactory; }

void ViewBase::BindUntyped(std::shared_ptr<ViewModelBase> viewModel)
{
	_bindings.clear();
	_viewModel = std::move(viewModel);
	BindShown(_bindings);
	OnBind();
}

void ViewBase::Unbind()
{
	if (!_viewModel)
		return;
	_bindings.clear();
	for (const Ref<ViewBase>& child : std::exchange(_children, {}))
		if (child)
			child->Unbind();
	OnUnbind();
}

void ViewBase::WhenDestroyed() { Unbind(); }

void ViewBase::MakeVisible()
{
	OnMakeVisible();
}

void ViewBase::MakeInvisible()
{
	OnMakeInvisible();
}

} // namespace rooftop
