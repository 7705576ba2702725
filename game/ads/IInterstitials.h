#pragma once

#include "engine/flow/Flow.h"

namespace rooftop {

struct InterstitialPlacementName;

// Full-screen ads that come between missions, windows and the like.
class IInterstitials
{
public:
	virtual ~IInterstitials() = default;

	// Shows an ad if one may be shown now. Afterwards the player is offered a game without ads. Ends when he is back in play.
	virtual Flow<> Show(InterstitialPlacementName placement) = 0;

	// The same for callers that don't wait for it.
	virtual void Request(const InterstitialPlacementName& placement) = 0;
};

} // namespace rooftop
