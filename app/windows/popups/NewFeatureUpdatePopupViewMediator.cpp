/*
 * Ties both commands of the popup to the same handler while it is shown.
 */
#include "app/windows/popups/NewFeatureUpdatePopupViewMediator.h"

namespace rooftop {

void NewFeatureUpdatePopupViewMediator::OnShow()
{
	for (ActionCommand* button : {&Window.Back, &Window.LookAtFeatureClick})
		WhileShown(button->Subscribe([this] { Window.Hide.Execute(); }));
}

} // namespace rooftop
