#pragma once

#include "app/windows/WindowMediator.h"
#include "ui/popups/NewFeatureUpdatePopupViewModel.h"

namespace rooftop {

class IPauseService;

// Either button of the announcement closes it.
class NewFeatureUpdatePopupViewMediator final : public WindowMediator<NewFeatureUpdatePopupViewModel>
{
public:
	NewFeatureUpdatePopupViewMediator(IWindowModelsFactory& windows, IViewNavigationTrackingService& tracking,
		IPauseService& pause)
		: WindowMediator("NewFeatureUpdatePopupViewMediator", windows, tracking), _pause(pause) {}

protected:
	void OnShow() override;
	void OnHide() override;

private:
	IPauseService& _pause;
};

} // namespace rooftop
