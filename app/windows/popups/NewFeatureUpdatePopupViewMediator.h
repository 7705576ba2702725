/*
 * Declares the mediator of the feature announcement, which leaves the pausing to its base and adds
 * only the handling of the buttons.
 */
#pragma once

#include "app/windows/PausingWindowMediator.h"
#include "ui/popups/NewFeatureUpdatePopupViewModel.h"

namespace rooftop {

// Either button of the announcement closes it.
class NewFeatureUpdatePopupViewMediator final : public PausingWindowMediator<NewFeatureUpdatePopupViewModel>
{
public:
	NewFeatureUpdatePopupViewMediator(IWindowModelsFactory& windows, IViewNavigationTrackingService& tracking,
		IPauseService& pause)
		: PausingWindowMediator("NewFeatureUpdatePopupViewMediator"_window, windows, tracking, pause) {}

protected:
	// Subscribes anew each time the popup is shown.
	void OnShow() override;
};

} // namespace rooftop
