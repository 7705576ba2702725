#pragma once

#include "engine/flow/Flows.h"

#include <functional>

namespace rooftop {

class IFreePlayStatusProvider;
class IViewNavigationTrackingService;

// The window of a new level waits until the player has time for it, so that it doesn't come into a fight.
class NewLevelWindow final
{
public:
	NewLevelWindow(IFreePlayStatusProvider& freePlay, IViewNavigationTrackingService& shown)
		: _freePlay(freePlay), _shown(shown) {}

	void OpenWhenFree(std::function<void()> open); // in place of one that still waits

private:
	Flow<> Open(std::function<void()> open);

	IFreePlayStatusProvider& _freePlay;
	IViewNavigationTrackingService& _shown;
	Task<> _waiting;
	Flows _flows;
};

} // namespace rooftop
