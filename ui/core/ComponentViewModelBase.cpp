/*
 * Lets a component's view model show and hide its view.
 */
#include "ui/core/ComponentViewModelBase.h"

#include "ui/core/ViewBase.h"

namespace rooftop {

void ComponentViewModelBase::BindTo(ViewBase& view, Bindings& bindings)
{
	// Both handlers refer to the view, so the bindings must end before it does.
	bindings.push_back(MakeVisible.Subscribe([&view] { view.MakeVisible(); }));
	bindings.push_back(MakeInvisible.Subscribe([&view] { view.MakeInvisible(); }));
}

} // namespace rooftop
