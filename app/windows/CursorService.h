#pragma once

#include "base/container/Hooks.h"
#include "base/events/Subscription.h"

namespace rooftop {

class ICheatPanelService;
class IViewNavigationTrackingService;

// For play with a mouse: on the battle screen it looks around, and only there its cursor is locked and hidden. The
// escape key frees it and locks it again.
class CursorService final : public IInitialize, public ITick
{
public:
	CursorService(const IViewNavigationTrackingService& windows, ICheatPanelService& cheatPanelService)
		: _windows(windows), _cheatPanelService(cheatPanelService) {}

	static void SetLockCursor(bool state);

	void Initialize() override;
	void Tick() override;

private:
	void OnCheatMenuVisibilityChanged(bool isVisible);

	const IViewNavigationTrackingService& _windows;
	ICheatPanelService& _cheatPanelService;
	bool _wasBattle = false;
	Subscription _cheatMenu;
};

} // namespace rooftop
