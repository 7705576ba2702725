#pragma once

#include "app/testing/ICheatPanelService.h"
#include "base/container/Hooks.h"
#include "base/events/Subscription.h"

namespace rooftop {

class IDebugOptionsPanel;
class IViewNavigationTrackingService;

// Testers find the buttons that open their options on the settings and while the game loads. Once the options have been shown,
// the buttons stay as they are then.
class CheatPanelService final : public ICheatPanelService, public IInitialize, public ITick
{
public:
	CheatPanelService(IDebugOptionsPanel& panel, const IViewNavigationTrackingService& windows)
		: _panel(panel), _windows(windows) {}

	bool IsVisible() const override;

	void Initialize() override;
	void Tick() override;

private:
	IDebugOptionsPanel& _panel;
	const IViewNavigationTrackingService& _windows;
	bool _wasShown = false;
	Subscription _visibility;
};

} // namespace rooftop
