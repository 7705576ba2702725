/*
 * Forwards a window's commands to its view, except `TryShow`, which isn't the view's to answer;
 * the lambdas hold the view by reference, so it must outlive `bindings`.
 */
#include "ui/core/WindowViewModelBase.h"

#include "ui/core/WindowBase.h"

namespace rooftop {

void WindowViewModelBase::BindTo(WindowBase& view, Bindings& bindings)
{
	bindings.push_back(Show.Subscribe([&view](const CompleteAction& done) { view.Show(done); }));
	bindings.push_back(Hide.Subscribe([&view](const CompleteAction& done) { view.Hide(done); }));
	bindings.push_back(MakeVisible.Subscribe([&view] { view.MakeVisible(); }));
	bindings.push_back(MakeInvisible.Subscribe([&view] { view.MakeInvisible(); }));
}

} // namespace rooftop
