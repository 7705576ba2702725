#pragma once

#include "engine/flow/Flow.h"

namespace rooftop {

struct InterstitialPlacementName;

// Ads between things.
class IInterstitials
{
public:
	virtual ~IInterstitials() = default;

	// If one may be shown here and now. Afterwards the player is offered to play without. Ends when he is back.
	virtual Flow<> Show(InterstitialPlacementName placement) = 0;

	// The same for those who don't wait for it.
	virtual void Request(const InterstitialPlacementName& placement) = 0;
};

} // namespace rooftop
