/*
 * Carries out an action on the shared instance of its window, asking the provider for it even when
 * it is only to be hidden.
 */
#include "ui/navigation/NavigatorConfig.h"

#include "ui/navigation/IWindowProvider.h"

namespace rooftop {

void TransitionAction::Execute(IWindowProvider& windowProvider) const
{
	std::shared_ptr<WindowViewModelBase> window = windowProvider.GetWindow(*Window, true);
	if (Action == WindowActionType::Show)
		window->TryShow.Execute();
	else
		window->Hide.Execute();
}

} // namespace rooftop
