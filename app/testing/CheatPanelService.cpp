/*
 * Passes the panel's visibility on to its own listeners, and sets the trigger buttons by the name
 * of the current window until the options are first shown.
 */
#include "app/testing/CheatPanelService.h"

#include "app/testing/IDebugOptionsPanel.h"
#include "ui/navigation/IViewNavigationTrackingService.h"

namespace rooftop {

bool CheatPanelService::IsVisible() const { return _panel.IsVisible(); }

void CheatPanelService::Initialize()
{
	_panel.AreTriggerButtonsEnabled = false;
	_visibility = _panel.VisibilityChanged.Subscribe([this](bool isVisible) {
		// Stays true after hiding, which ends the work of Tick for good.
		_wasShown = _wasShown || isVisible;
		VisibilityChanged.Tell(isVisible);
	});
}

void CheatPanelService::Tick()
{
	if (_wasShown)
		return;
	const std::string& window = _windows.CurrentViewName();
	_panel.AreTriggerButtonsEnabled = window == "SettingsPopupViewMediator" || window == "LoadingScreenViewMediator";
}

} // namespace rooftop
