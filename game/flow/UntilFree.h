#pragma once

#include "engine/flow/Flow.h"

namespace rooftop {

class IFreePlayStatusProvider;
class IViewNavigationTrackingService;

// Until the player has roamed the city for some seconds in a row, with no window over the battle screen.
Flow<> UntilFree(IFreePlayStatusProvider& freePlay, IViewNavigationTrackingService& shown, float seconds);

} // namespace rooftop
